/** Browsers follow as many. */
const MOST = 20;

/** Headers that say who the user is. A phone adds the right cookies itself, so these are only those of a caller. */
const TELLS_WHO = /^(cookie|.*authorization)$/i;

/** The request to the next address. Only two kinds of redirects keep its body. */
function goOn({ status }: Response, request: RequestInit, isSameHost: boolean): RequestInit {
  const { method = 'GET', body, ...others } = request;
  const keepsBody = status === 307 || status === 308 || /^(GET|HEAD)$/i.test(method);
  const headers = [...new Headers(request.headers)].filter(
    ([name]) => (isSameHost || !TELLS_WHO.test(name)) && (keepsBody || !/^content-/i.test(name)),
  );
  return { ...others, headers, ...(keepsBody ? { method, body } : { method: 'GET' }) };
}

/**
 * Sends a request and follows its redirects, but only the host that was asked learns who the user is. By itself a phone
 * would pass a token on to any host, unless it is in the standard header.
 */
export async function followRedirects(url: string, init: RequestInit): Promise<Response> {
  let address = url;
  let request = init;
  for (let count = 0; count <= MOST; count += 1) {
    const answer = await fetch(address, { ...request, redirect: 'manual' });
    const place = answer.headers.get('Location');
    if (answer.status < 300 || answer.status > 399 || !place) return answer;
    const next = new URL(place, address);
    request = goOn(answer, request, next.origin === new URL(address).origin);
    address = next.href;
  }
  throw new TypeError('Redirected too often');
}
