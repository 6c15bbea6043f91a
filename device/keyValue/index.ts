import Storage from 'expo-sqlite/kv-store';
import { onceMore } from '../onceMore';
import { oneByOne } from '../oneByOne';
import type { KeyValueStorage } from './contract';

// If a call that waits and one that does not both opened the storage, Android would close it as soon as it collects the
// first of the two objects, and nothing could be read any more. So it is open before anybody calls.
try {
  Storage.getLengthSync();
} catch {
  // The first call tries again, and says why it fails.
}

/** The storage works on several calls at once, and may do a later one first. Callers rely on their order. */
const inTurn = oneByOne();

const changing = <Result>(work: () => Promise<Result>): Promise<Result> => inTurn(() => onceMore(work));

export const keyValue: KeyValueStorage = {
  // To read an item at once takes less time than to ask another thread for it.
  get: (key) => inTurn(async () => Storage.getItemSync(key)),
  set: (key, value) => changing(() => Storage.setItemAsync(key, value)),
  remove: async (key) => {
    await changing(() => Storage.removeItemAsync(key));
  },
  clear: () => changing(() => Storage.clear()),
  getSync: (key) => Storage.getItemSync(key),
  setSync: (key, value) => Storage.setItemSync(key, value),
};
