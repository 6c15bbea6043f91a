import { configureStore } from '@reduxjs/toolkit';
import { vi } from 'vitest';
import { commonDataState } from '../application/frame/session';
import { registerInfrastructureModules } from '../application/start/registerInfrastructureModules';
import { setStore } from '../base/holders/storeHolder';
import type { Navigation, RouteParams } from '../base/navigation';
import type { AppStore, SliceReducer } from '../base/store';

/** Makes the app's store with the session slice, and with more slices if given. */
export function createStore(more: Readonly<Record<string, SliceReducer>> = {}): AppStore {
  const store = configureStore({
    reducer: { commonDataState: commonDataState.reducer, ...more },
    middleware: (defaults) => defaults({ serializableCheck: false, immutableCheck: false }),
  }) as unknown as AppStore;
  setStore(store);
  registerInfrastructureModules();
  return store;
}

/** A navigation that only records its calls. */
export const fakeNavigation = (routeName = 'Main', params: RouteParams = {}) => ({
  state: { routeName, params, key: routeName },
  navigate: vi.fn<Navigation['navigate']>(),
  push: vi.fn<Navigation['push']>(),
  goBack: vi.fn<Navigation['goBack']>(),
  reset: vi.fn<Navigation['reset']>(),
  setParams: vi.fn<Navigation['setParams']>(),
  getParam: <T>(name: string, fallback?: T) => (params[name] ?? fallback) as T,
  openDrawer: vi.fn(),
  closeDrawer: vi.fn<Navigation['closeDrawer']>(() => false),
  isFocused: () => true,
  addListener: ((): (() => void) => () => {}) as Navigation['addListener'],
});
