/** As many as browsers follow. */
const MOST = 20;

/** A phone's cookies find their way by themselves: these are only those that a caller has added. */
const TELLS_WHO = /^(cookie|.*authorization)$/i;

/** What a request goes on with elsewhere. Only two kinds of redirects take its body along. */
function goOn({ status }: Response, request: RequestInit, isSameHost: boolean): RequestInit {
  const { method = 'GET', body, ...others } = request;
  const keepsBody = status === 307 || status === 308 || /^(GET|HEAD)$/i.test(method);
  const headers = [...new Headers(request.headers)].filter(
    ([name]) => (isSameHost || !TELLS_WHO.test(name)) && (keepsBody || !/^content-/i.test(name)),
  );
  return { ...others, headers, ...(keepsBody ? { method, body } : { method: 'GET' }) };
}

/**
 * Sends a request and follows its redirects, but tells who the user is to no host but the one that was asked. Left to
 * itself a phone takes a token along to any other, unless it stands in the one header that every program knows.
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
