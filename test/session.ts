import { configureStore } from '@reduxjs/toolkit';
import { vi } from 'vitest';
import { commonDataState } from '../application/frame/session';
import { registerInfrastructureModules } from '../application/start/registerInfrastructureModules';
import { setStore } from '../base/holders/storeHolder';
import type { Navigation, Routes } from '../base/navigation';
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
export const fakeNavigation = (routeName = 'Main', params: object = {}) => ({
  state: { routeName, params, key: routeName },
  navigate: vi.fn<Navigation['navigate']>(),
  push: vi.fn<Navigation['push']>(),
  goBack: vi.fn<Navigation['goBack']>(),
  reset: vi.fn<Navigation['reset']>(),
  setParams: vi.fn<Navigation['setParams']>(),
  openDrawer: vi.fn(),
  closeDrawer: vi.fn<Navigation['closeDrawer']>(() => false),
  isFocused: () => true,
  addListener: ((): (() => void) => () => {}) as Navigation['addListener'],
});

/** The parameters with which a screen has last opened another one. Fails if that was not the expected route. */
export function handedTo<Name extends keyof Routes>(
  routeName: Name,
  { navigate }: Pick<ReturnType<typeof fakeNavigation>, 'navigate'>,
): Required<Routes[Name]> {
  const [opened, params] = navigate.mock.lastCall ?? [];
  expect(opened).toBe(routeName);
  return params as Required<Routes[Name]>;
}
