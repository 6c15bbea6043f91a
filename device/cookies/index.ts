import CookieManager from '@preeternal/react-native-cookie-manager';
import type { CookieStore } from './contract';

export type { CookieTable } from './contract';

// Without an end, iOS would forget the cookie when the app is closed. An age does not count there.
const MONTH = 30 * 24 * 60 * 60 * 1000;

export const cookies: CookieStore = {
  isReadable: true,
  get: (url) => CookieManager.get(url),
  set: async (url, name, value) => {
    // A cookie that came over a safe connection must not be sent over an unsafe one.
    const secure = url.startsWith('https:');
    const expires = new Date(Date.now() + MONTH).toISOString();
    await CookieManager.set(url, { name, value, path: '/', expires, secure });
  },
  clearAll: async () => {
    await CookieManager.clearAllStores();
  },
};
