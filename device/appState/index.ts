import { AppState } from 'react-native';
import type { AppStateWatcher, AppVisibility } from './contract';
import { untilActive } from './untilActive';

export type { AppVisibility } from './contract';

const visibility = (state: string): AppVisibility =>
  state === 'active' || state === 'inactive' ? state : 'background';

const TWO_MONTHS = 5_184_000_000;

/**
 * The phones' engine goes by the time zone in which the app began, and nobody tells it of a change (hermes 1751). It looks
 * again when it must find out the offset of a date. So ask for more dates than it can keep, and for none of the past,
 * which it knows from the screens.
 */
function askForTimeZone(): void {
  for (let ahead = 1; ahead <= 40; ahead += 1) new Date(Date.now() + ahead * TWO_MONTHS).getTimezoneOffset();
}

// Nobody listens earlier than this module. So all who act when the user is back have the right time.
AppState.addEventListener('change', (state) => {
  if (state === 'active') askForTimeZone();
});

export const appState: AppStateWatcher = {
  current: () => visibility(AppState.currentState),
  watch: (listener) => {
    const subscription = AppState.addEventListener('change', (state) => listener(visibility(state)));
    return () => subscription.remove();
  },
  untilActive: () => untilActive(appState),
};
