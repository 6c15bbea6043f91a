import { type HttpFetch, NETWORK_REQUEST_FAILED } from './contract';

export { NETWORK_REQUEST_FAILED };

export const httpFetch: HttpFetch = async (url, init) => {
  try {
    return await fetch(url, { credentials: 'include', ...init });
  } catch (error) {
    if (init?.signal?.aborted) throw error;
    // Each browser has its own words for this.
    throw new TypeError(NETWORK_REQUEST_FAILED, { cause: error });
  }
};
