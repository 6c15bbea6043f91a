export type CookieTable = Readonly<Record<string, { readonly value: string }>>;

/**
 * The cookies that the HTTP client sends and keeps.
 * A browser hides the cookies of other addresses and those that only the server may read, and sends them all the same.
 */
export interface CookieStore {
  /** False in a browser: whether a cookie is there, only the server can tell. */
  readonly isReadable: boolean;
  /** The cookies held for an address, by name. */
  get(url: string): Promise<CookieTable>;
  /** Stays over restarts, until it is cleared or the server ends it. */
  set(url: string, name: string, value: string): Promise<void>;
  clearAll(): Promise<void>;
}
