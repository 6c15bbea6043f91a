import type { CookieTable } from '../../../device/cookies';

/** Lists every name in the given order, also those without a cookie. */
export const cookieHeader = (names: readonly string[], table: CookieTable): string =>
  names.map((name) => `${name}=${table[name]?.value ?? ''}; `).join('');
