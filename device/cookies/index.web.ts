import type { CookieStore, CookieTable } from './contract';

export type { CookieTable } from './contract';

const readable = (): [string, string][] =>
  document.cookie
    .split('; ')
    .filter(Boolean)
    .map((pair) => {
      const at = pair.indexOf('=');
      return [pair.slice(0, at), pair.slice(at + 1)];
    });

export const cookies: CookieStore = {
  isReadable: false,
  get: async () => {
    const table: Record<string, { value: string }> = {};
    for (const [name, value] of readable()) table[name] = { value };
    return table satisfies CookieTable;
  },
  set: async (_url, name, value) => {
    // biome-ignore lint/suspicious/noDocumentCookie: the Cookie Store API is missing in Firefox and Safari.
    document.cookie = `${name}=${value}; path=/`;
  },
  clearAll: async () => {
    for (const [name] of readable()) {
      // biome-ignore lint/suspicious/noDocumentCookie: as above.
      document.cookie = `${name}=; path=/; expires=Thu, 01 Jan 1970 00:00:00 GMT`;
    }
  },
};
