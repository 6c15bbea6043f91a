import { config } from '../../../base/config';
import { parseJson } from '../../../device/http';
import type { Answer } from './answer';
import { isAuthenticatedResponse } from './authenticated';
import { isPage } from './markup';

/** Each platform writes some signs of an address in its own way, such as "%27" for an apostrophe. */
function withoutEscapes(address: string): string {
  try {
    return decodeURIComponent(new URL(address).href);
  } catch {
    return address;
  }
}

/** Without a session the call is redirected to the gateway, or the gateway's page comes in place of the answer. */
export function isGatewayPage(answer: Answer, url: string): boolean {
  const { NETSCALER_URL, VANTOR_URL } = config.netScaler;
  if (withoutEscapes(answer.url) !== withoutEscapes(url)) return !answer.url || answer.url.startsWith(NETSCALER_URL);
  const isHtml = answer.status === 200 && answer.headers?.get('Content-Type')?.startsWith('text/html');
  return Boolean(isHtml) && url.startsWith(VANTOR_URL) && !isAuthenticatedResponse(answer);
}

/** What the caller gets in place of the page. */
export const gatewayPage = ({ url, statusText, headers }: Answer): Answer => {
  const text = async () => 'Override: Netscaler authorization page (HTML)';
  const page: Answer = {
    url,
    status: 401,
    statusText,
    ok: false,
    headers,
    session: 'over',
    text,
    json: async () => JSON.parse(await text()),
    clone: () => page,
  };
  return page;
};

/** If a page comes where the caller expects JSON, the session may have expired, too. */
export function watchForHtml(answer: Answer, onHtml: () => void): Answer {
  const isMadeUp = !answer.headers;
  if (isMadeUp) return answer;
  const text = answer.text.bind(answer);
  const clone = answer.clone.bind(answer);
  return Object.assign(answer, {
    json: async () => {
      const body = await text();
      try {
        return parseJson(body);
      } catch (error) {
        if (isPage(body)) onHtml();
        throw error;
      }
    },
    clone: () => watchForHtml(clone(), onHtml),
  });
}
