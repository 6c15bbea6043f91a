import { keyValue } from '../../../device/keyValue';

/** JSON values under text keys. Items that others keep as plain text are read from `device/keyValue`. */
export const globalStorage = {
  setGlobalItem: async (key: string, value: unknown): Promise<void> =>
    keyValue.set(key, JSON.stringify(value) ?? 'null'),

  /** Empty text stands for every missing or empty value: also for a stored `false`, 0 or `null`. */
  getGlobalItem: async <Value = unknown>(key: string): Promise<Value | ''> => {
    const text = await keyValue.get(key);
    return text ? JSON.parse(text) || '' : '';
  },

  removeGlobalItem: async (key: string): Promise<void> => keyValue.remove(key),
};
