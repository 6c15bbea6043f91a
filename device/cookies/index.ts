import CookieManager from '@preeternal/react-native-cookie-manager';
import type { CookieStore } from './contract';

export type { CookieTable } from './contract';

// iOS forgets a cookie without an end when the app is closed.
const MONTH = 30 * 24 * 60 * 60;

export const cookies: CookieStore = {
  isReadable: true,
  get: (url) => CookieManager.get(url),
  set: async (url, name, value) => {
    // A session that came over a safe connection must not leave over another.
    const secure = url.startsWith('https:');
    await CookieManager.set(url, { name, value, path: '/', maxAge: MONTH, secure });
  },
  clearAll: async () => {
    await CookieManager.clearAllStores();
  },
};
