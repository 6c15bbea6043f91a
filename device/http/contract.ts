/** The text of every failure to reach a server; callers look for it. */
export const NETWORK_REQUEST_FAILED = 'Network request failed';

export interface HttpInit extends RequestInit {
  /** When the whole answer must be there, as `Date.now()` counts. Such a request also ends at once with `networkLost`. */
  readonly deadline?: number;
}

/**
 * Sends one request. Cookies of the address go along and those of the answer are kept.
 * Rejects with `NETWORK_REQUEST_FAILED` in its message when no answer comes; when the caller's signal ended the
 * request, with the reason of that.
 */
export type HttpFetch = (url: string, init?: HttpInit) => Promise<Response>;
