import type { HttpFetch } from './contract';

export { NETWORK_REQUEST_FAILED } from './contract';

export const httpFetch: HttpFetch = (url, init) => fetch(url, { credentials: 'include', ...init });
