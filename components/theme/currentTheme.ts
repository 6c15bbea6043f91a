import type { ThemeName } from '../../base/session';
import { SettingsService } from '../../base/settings';

let current: ThemeName = 'Dark';

/** The theme that was last read from the settings. For styles that are made outside of a component. */
export const getTheme = (): ThemeName => current;

const keep = (darkTheme: unknown): ThemeName => {
  current = darkTheme ? 'Dark' : 'Light';
  return current;
};

/** Reads the user's choice. Answers at once if the settings are already loaded. */
export function readTheme(): ThemeName | Promise<ThemeName> {
  const darkTheme: unknown = SettingsService.getSettingsValue('preferences.darkTheme');
  return darkTheme instanceof Promise ? darkTheme.then(keep) : keep(darkTheme);
}
