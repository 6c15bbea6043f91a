import type { AppStateWatcher, AppVisibility } from './contract';
import { untilActive } from './untilActive';

export type { AppVisibility } from './contract';

const current = (): AppVisibility => (document.visibilityState === 'visible' ? 'active' : 'background');

export const appState: AppStateWatcher = {
  current,
  watch: (listener) => {
    const changed = () => listener(current());
    document.addEventListener('visibilitychange', changed);
    return () => document.removeEventListener('visibilitychange', changed);
  },
  untilActive: () => untilActive(appState),
};
