import { Cookies } from './cookies';

/** Node's own `fetch`. Keep it here, since a test may replace the global one. */
const bareFetch = globalThis.fetch;

/**
 * A `fetch` that keeps cookies and sends them along, also through redirects. Browsers and phones do that, but Node does
 * not. A redirect that leads out of the web, such as into an app, is returned as it is.
 */
export function createBrowserFetch(cookies = new Cookies()): typeof fetch {
  const send = async (url: string, init: RequestInit): Promise<Response> => {
    const headers = new Headers(init.headers);
    // A page may not set this header itself.
    headers.delete('Cookie');
    const own = cookies.header(url);
    if (own) headers.set('Cookie', own);
    const answer = await bareFetch(url, { ...init, headers, redirect: 'manual' });
    cookies.keep(answer);

    const target = answer.headers.get('Location');
    if (!target || init.redirect === 'manual') return answer;
    const next = new URL(target, url);
    if (!next.protocol.startsWith('http')) return answer;
    const isRepeated = answer.status === 307 || answer.status === 308 || init.method === 'HEAD';
    return send(next.href, isRepeated ? init : { headers: init.headers });
  };

  return (input, init = {}) => send(input instanceof Request ? input.url : String(input), init);
}
