import Storage from 'expo-sqlite/kv-store';
import { onceMore } from '../onceMore';
import type { KeyValueStorage } from './contract';

// If a call that waits and one that does not both opened the storage, Android would close it as soon as it collects the
// first of the two objects, and nothing could be read any more. So it is open before anybody calls.
try {
  Storage.getLengthSync();
} catch {
  // The first call tries again, and says why it fails.
}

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
