import { combineReducers, configureStore as createStore } from '@reduxjs/toolkit';
import { getReducers } from '../../base/capabilities/reducerRegistry';
import { getStore, setStore } from '../../base/holders/storeHolder';
import type { AppState, AppStore } from '../../base/store';

/** Creates the app's one store, with every slice that is registered by then. */
export function configureStore(initialState: Partial<AppState> = {}): AppStore {
  const held = getStore();
  if (held) return held;
  const store = createStore({
    reducer: getReducers(),
    preloadedState: initialState,
    // Checking route parameters and loaded rows takes seconds: they hold callbacks and large lists.
    middleware: (defaults) => defaults({ serializableCheck: false, immutableCheck: false }),
  }) as unknown as AppStore;
  setStore(store);
  return store;
}

/** Adds the slices that were registered after the store was created. */
export const growStore = (): void => getStore()?.replaceReducer(combineReducers(getReducers()) as never);
