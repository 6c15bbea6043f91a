import type { ThemeName } from '../../base/session';
import { SettingsService } from '../../base/settings';

let current: ThemeName = 'Dark';

/** For styles that are built outside a component: the theme that was last read from the settings. */
export const getTheme = (): ThemeName => current;

const keep = (darkTheme: unknown): ThemeName => {
  current = darkTheme ? 'Dark' : 'Light';
  return current;
};

/** Reads the user's choice; at once where the settings store answers at once. */
export function readTheme(): ThemeName | Promise<ThemeName> {
  const darkTheme: unknown = SettingsService.getSettingsValue('preferences.darkTheme');
  return darkTheme instanceof Promise ? darkTheme.then(keep) : keep(darkTheme);
}
