import { Cookies } from './cookies';

/** Node's own, also for a test that puts the one below in its place. */
const bareFetch = globalThis.fetch;

/**
 * A `fetch` that keeps cookies and takes them along through redirects, as a browser and a phone do and Node does not.
 * Where a redirect leads out of the web, such as to an app's own scheme, it hands back the redirect itself.
 */
export function createBrowserFetch(cookies = new Cookies()): typeof fetch {
  const send = async (url: string, init: RequestInit): Promise<Response> => {
    const headers = new Headers(init.headers);
    // A page cannot write this header itself.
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
