export type CookieTable = Readonly<Record<string, { readonly value: string }>>;

/**
 * The cookies that the HTTP client sends and keeps. A browser hides those of other addresses and those that only the
 * server may read, but still sends them.
 */
export interface CookieStore {
  /** False in a browser, where only the server can tell whether a cookie is there. */
  readonly isReadable: boolean;
  /** The cookies held for an address, by name. */
  get(url: string): Promise<CookieTable>;
  /** Keeps a cookie over restarts, until it is cleared or the server ends it. */
  set(url: string, name: string, value: string): Promise<void>;
  clearAll(): Promise<void>;
}
