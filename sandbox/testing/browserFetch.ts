import { Cookies } from './cookies';

/** Node's own `fetch`. Keep it here, since a test may replace the global one. */
const bareFetch = globalThis.fetch;

/** A page may not set this header itself, so a browser sends its own cookies alone. */
const onlyOwn = (own: string, _given: string) => own;

/** An iPhone joins what the app gives to its own cookies (`ExpoURLSessionTask.swift`). Android replaces it by them. */
export const phoneCookies = {
  android: (own: string, given: string) => own || given,
  ios: (own: string, given: string) => [own, given].filter(Boolean).join(','),
};

/**
 * A `fetch` that keeps cookies and sends them along, also through redirects. Browsers and phones do that, but Node does
 * not. A redirect that leads out of the web, such as into an app, is returned as it is.
 */
export function createBrowserFetch(cookies = new Cookies(), cookieHeader = onlyOwn): typeof fetch {
  const send = async (url: string, init: RequestInit): Promise<Response> => {
    const headers = new Headers(init.headers);
    const isAnonymous = init.credentials === 'omit';
    const sent = cookieHeader(isAnonymous ? '' : cookies.header(url), headers.get('Cookie') ?? '');
    headers.delete('Cookie');
    if (sent) headers.set('Cookie', sent);
    const answer = await bareFetch(url, { ...init, headers, redirect: 'manual' });
    if (!isAnonymous) cookies.keep(answer);

    const target = answer.headers.get('Location');
    if (!target || init.redirect === 'manual') return answer;
    const next = new URL(target, url);
    if (!next.protocol.startsWith('http')) return answer;
    const isRepeated = answer.status === 307 || answer.status === 308 || init.method === 'HEAD';
    return send(next.href, isRepeated ? init : { headers: init.headers });
  };

  return (input, init = {}) => send(input instanceof Request ? input.url : String(input), init);
}
