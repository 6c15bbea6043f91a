import { PREFIX } from '../secureStore/prefix';
import type { KeyValueStorage } from './contract';

export const keyValue: KeyValueStorage = {
  get: async (key) => localStorage.getItem(key),
  set: async (key, value) => localStorage.setItem(key, value),
  remove: async (key) => localStorage.removeItem(key),
  clear: async () => {
    for (const key of Object.keys(localStorage)) if (!key.startsWith(PREFIX)) localStorage.removeItem(key);
  },
  getSync: (key) => localStorage.getItem(key),
  setSync: (key, value) => localStorage.setItem(key, value),
};
