import Storage from 'expo-sqlite/kv-store';
import type { KeyValueStorage } from './contract';

export const keyValue: KeyValueStorage = {
  get: (key) => Storage.getItemAsync(key),
  set: (key, value) => Storage.setItemAsync(key, value),
  remove: async (key) => {
    await Storage.removeItemAsync(key);
  },
  clear: () => Storage.clear(),
  getSync: (key) => Storage.getItemSync(key),
  setSync: (key, value) => Storage.setItemSync(key, value),
};
