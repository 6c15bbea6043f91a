import type { AppStore } from '../store';

let held: AppStore | undefined;

export const setStore = (store: AppStore) => {
  held = store;
};

/** The one store, for code that is no screen. There is none while modules are being loaded. */
export const getStore = (): AppStore | undefined => held;
