/** Node's own, also for a test that puts the one below in its place. */
const bareFetch = globalThis.fetch;

interface Cookie {
  readonly name: string;
  readonly value: string;
  readonly path: string;
}

/**
 * A `fetch` that keeps cookies and takes them along through redirects, as a browser and a phone do and Node does not.
 * Where a redirect leads out of the web, such as to an app's own scheme, it hands back the redirect itself.
 */
export function createBrowserFetch(): typeof fetch {
  const cookies = new Map<string, Cookie>();

  const keep = (answer: Response) => {
    for (const line of answer.headers.getSetCookie()) {
      const [pair = '', ...attributes] = line.split(/; */);
      const at = pair.indexOf('=');
      const name = pair.slice(0, at);
      const path = attributes.find((one) => /^path=/i.test(one))?.slice(5) ?? '/';
      const isOver = attributes.some((attribute) => /^(max-age=0|expires=thu, 01 jan 1970.*)$/i.test(attribute));
      if (isOver) cookies.delete(`${path} ${name}`);
      else cookies.set(`${path} ${name}`, { name, path, value: pair.slice(at + 1) });
    }
  };

  const cookiesFor = (url: string): string => {
    const place = `${new URL(url).pathname}/`;
    return [...cookies.values()]
      .filter(({ path }) => path === '/' || place.startsWith(`${path}/`))
      .sort((one, other) => other.path.length - one.path.length)
      .map(({ name, value }) => `${name}=${value}`)
      .join('; ');
  };

  const send = async (url: string, init: RequestInit): Promise<Response> => {
    const headers = new Headers(init.headers);
    // A page cannot write this header itself.
    headers.delete('Cookie');
    const own = cookiesFor(url);
    if (own) headers.set('Cookie', own);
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
