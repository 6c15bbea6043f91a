import { AppState } from 'react-native';
import type { AppStateWatcher, AppVisibility } from './contract';

export type { AppVisibility } from './contract';

const visibility = (state: string): AppVisibility =>
  state === 'active' || state === 'inactive' ? state : 'background';

export const appState: AppStateWatcher = {
  current: () => visibility(AppState.currentState),
  watch: (listener) => {
    const subscription = AppState.addEventListener('change', (state) => listener(visibility(state)));
    return () => subscription.remove();
  },
};
