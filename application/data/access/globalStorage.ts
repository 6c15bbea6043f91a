import { keyValue } from '../../../device/keyValue';

/** Keeps values as JSON. Items that hold plain text are read through `device/keyValue`. */
export const globalStorage = {
  setGlobalItem: async (key: string, value: unknown): Promise<void> =>
    keyValue.set(key, JSON.stringify(value) ?? 'null'),

  /** Answers empty text for whatever is missing or empty, a stored `false`, 0 or `null` included. */
  getGlobalItem: async <Value = unknown>(key: string): Promise<Value | ''> => {
    const text = await keyValue.get(key);
    return text ? JSON.parse(text) || '' : '';
  },

  removeGlobalItem: async (key: string): Promise<void> => keyValue.remove(key),
};
