import type { KeyValueStorage } from './contract';

export const keyValue: KeyValueStorage = {
  get: async (key) => localStorage.getItem(key),
  set: async (key, value) => localStorage.setItem(key, value),
  remove: async (key) => localStorage.removeItem(key),
  getSync: (key) => localStorage.getItem(key),
  setSync: (key, value) => localStorage.setItem(key, value),
};
