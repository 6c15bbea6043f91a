export { NETWORK_REQUEST_FAILED } from './contract';
export { phoneFetch as httpFetch } from './phoneFetch';
