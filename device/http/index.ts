export { type HttpInit, NETWORK_REQUEST_FAILED } from './contract';
export { httpFetch } from './httpFetch';
export { inTime, networkLost, unreached } from './inTime';
export { parseJson } from './parseJson';
