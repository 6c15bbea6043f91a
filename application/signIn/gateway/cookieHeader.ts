import type { CookieTable } from '../../../device/cookies';

/** Of the names each one is there, with or without a value, in their order. */
export const cookieHeader = (names: readonly string[], table: CookieTable): string =>
  names.map((name) => `${name}=${table[name]?.value ?? ''}; `).join('');
