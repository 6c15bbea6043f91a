import Storage from 'expo-sqlite/kv-store';
import { onceMore } from '../onceMore';
import type { KeyValueStorage } from './contract';

export const keyValue: KeyValueStorage = {
  // Read at once. A restart, or a call that Android refuses, could leave the other way half done, and the file locked.
  get: async (key) => Storage.getItemSync(key),
  set: (key, value) => onceMore(() => Storage.setItemAsync(key, value)),
  remove: async (key) => {
    await onceMore(() => Storage.removeItemAsync(key));
  },
  clear: () => onceMore(() => Storage.clear()),
  getSync: (key) => Storage.getItemSync(key),
  setSync: (key, value) => Storage.setItemSync(key, value),
};
