import CookieManager from '@preeternal/react-native-cookie-manager';
import type { CookieStore } from './contract';

export type { CookieTable } from './contract';

export const cookies: CookieStore = {
  get: (url) => CookieManager.get(url),
  set: async (url, name, value) => {
    await CookieManager.set(url, { name, value, path: '/' });
  },
  clearAll: async () => {
    await CookieManager.clearAllStores();
  },
};
