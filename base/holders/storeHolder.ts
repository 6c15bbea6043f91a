import type { AppStore } from '../store';

let held: AppStore | undefined;

export const setStore = (store: AppStore) => {
  held = store;
};

/** The one store, for code that is not a screen. While modules are being loaded there is none yet. */
export const getStore = (): AppStore | undefined => held;
