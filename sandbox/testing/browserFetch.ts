/** Node's own, also for a test that puts the one below in its place. */
const bareFetch = globalThis.fetch;

/**
 * A `fetch` that keeps cookies and takes them along through redirects, as a browser and a phone do and Node does not.
 * Where a redirect leads out of the web, such as to an app's own scheme, it hands back the redirect itself.
 */
export function createBrowserFetch(): typeof fetch {
  const cookies = new Map<string, string>();

  const keep = (answer: Response) => {
    for (const line of answer.headers.getSetCookie()) {
      const [pair = '', ...attributes] = line.split(/; */);
      const at = pair.indexOf('=');
      const isOver = attributes.some((attribute) => /^(max-age=0|expires=thu, 01 jan 1970.*)$/i.test(attribute));
      if (isOver) cookies.delete(pair.slice(0, at));
      else cookies.set(pair.slice(0, at), pair.slice(at + 1));
    }
  };

  const send = async (url: string, init: RequestInit): Promise<Response> => {
    const headers = new Headers(init.headers);
    if (cookies.size) headers.set('Cookie', [...cookies].map((pair) => pair.join('=')).join('; '));
    const answer = await bareFetch(url, { ...init, headers, redirect: 'manual' });
    keep(answer);

    const target = answer.headers.get('Location');
    if (!target || init.redirect === 'manual') return answer;
    const next = new URL(target, url);
    if (!next.protocol.startsWith('http')) return answer;
    const isRepeated = answer.status === 307 || answer.status === 308 || init.method === 'HEAD';
    return send(next.href, isRepeated ? init : { headers: init.headers });
  };

  return (input, init = {}) => send(input instanceof Request ? input.url : String(input), init);
}
