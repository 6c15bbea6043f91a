/** Every failure to reach a server has this text, and callers look for it. */
export const NETWORK_REQUEST_FAILED = 'Network request failed';

export interface HttpInit extends RequestInit {
  /** When the whole answer must be there, as `Date.now()` counts. `networkLost` ends such a request at once. */
  readonly deadline?: number;
}

/**
 * Sends one request with the cookies of its address, and keeps those of the answer. Rejects with
 * `NETWORK_REQUEST_FAILED` in its message if no answer comes. If the caller's signal ends the request, it rejects with
 * the signal's reason.
 */
export type HttpFetch = (url: string, init?: HttpInit) => Promise<Response>;
