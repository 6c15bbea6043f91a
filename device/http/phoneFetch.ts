import { type HttpFetch, NETWORK_REQUEST_FAILED } from './contract';

// A phone waits for an answer for ever, and whoever waits in line behind a lost one waits with it.
const PATIENCE = 5 * 60 * 1000;

export const phoneFetch: HttpFetch = async (url, init) => {
  const own = new AbortController();
  const timer = setTimeout(() => own.abort(), PATIENCE);
  const signal = init?.signal ? AbortSignal.any([init.signal, own.signal]) : own.signal;
  try {
    return await fetch(url, { credentials: 'include', ...init, signal });
  } catch (error) {
    if (init?.signal?.aborted) throw error;
    // The toolkit has words of its own for this.
    throw new TypeError(NETWORK_REQUEST_FAILED, { cause: error });
  } finally {
    clearTimeout(timer);
  }
};
