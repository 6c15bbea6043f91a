/** The text of every failure to reach a server; callers look for it. */
export const NETWORK_REQUEST_FAILED = 'Network request failed';

/**
 * Sends one request. Cookies of the address go along and those of the answer are kept.
 * Rejects with `NETWORK_REQUEST_FAILED` in its message when no answer comes, also after a long silence. Reading the
 * answer's text does the same when the rest of it does not come.
 */
export type HttpFetch = (url: string, init?: RequestInit) => Promise<Response>;
