import { combineReducers, configureStore as createStore } from '@reduxjs/toolkit';
import { getReducers } from '../../base/capabilities/reducerRegistry';
import { getStore, setStore } from '../../base/holders/storeHolder';
import type { AppState, AppStore } from '../../base/store';

/** The app's one store, made of every slice registered by then. */
export function configureStore(initialState: Partial<AppState> = {}): AppStore {
  const held = getStore();
  if (held) return held;
  const store = createStore({
    reducer: getReducers(),
    preloadedState: initialState,
    // Route parameters and loaded rows hold callbacks and large lists: checking each of them costs seconds.
    middleware: (defaults) => defaults({ serializableCheck: false, immutableCheck: false }),
  }) as unknown as AppStore;
  setStore(store);
  return store;
}

/** Takes in the slices that were registered since the store was made. */
export const growStore = (): void => getStore()?.replaceReducer(combineReducers(getReducers()) as never);
