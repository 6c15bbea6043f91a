export { followRedirects as sendRequest } from './followRedirects';
