import { Platform } from 'react-native';
import { followRedirects } from './followRedirects';

/** iOS puts words of its own in place of the server's. Without them, callers look for the reason in the body. */
const withoutWordsOfIos = (answer: Response): Response => Object.defineProperty(answer, 'statusText', { value: '' });

/**
 * iOS joins cookies that it is given to its own by a comma, and the gateway then knows none of them. Its own are the same,
 * or newer.
 */
function withoutCookies(init: RequestInit): RequestInit {
  const headers = new Headers(init.headers);
  if (!headers.has('Cookie')) return init;
  headers.delete('Cookie');
  return { ...init, headers };
}

export const sendRequest = async (url: string, init: RequestInit): Promise<Response> =>
  Platform.OS === 'ios'
    ? withoutWordsOfIos(await followRedirects(url, withoutCookies(init)))
    : followRedirects(url, init);
