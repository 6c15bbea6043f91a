import { config } from '../../../base/config';
import { Logger } from '../../../base/log/Logger';
import { type HttpInit, httpFetch } from '../../../device/http';
import { buildQueryString } from '../../frame/requests/httpTexts';
import { extractSAMLData } from '../../frame/requests/markup';

const logger = new Logger('SamlRequest');

const FORM = { 'Content-Type': 'application/x-www-form-urlencoded;charset=UTF-8' };

export const isJson = (answer: Response): boolean =>
  (answer.headers.get('content-type') ?? '').includes('application/json');

async function send(url: string, options: HttpInit): Promise<Response | undefined> {
  try {
    return await httpFetch(url, options);
  } catch (error) {
    logger.warn(error);
    return undefined;
  }
}

const post = (url: string, fields: Readonly<Record<string, string>>, Referer: string, { deadline }: HttpInit) =>
  send(url, { method: 'POST', headers: { ...FORM, Referer }, body: buildQueryString(fields), deadline });

/** Opens a session at another gateway, to which the platform's gateway says who the user is. */
async function openSession(signInPage: string, url: string, domain: string, options: HttpInit): Promise<boolean> {
  const { SAMLRequest, RelayState } = extractSAMLData(signInPage, ['SAMLRequest', 'RelayState']);
  // The state may be empty, but a page without it is no sign-in page.
  if (!SAMLRequest || RelayState === undefined) return false;
  const login = `${config.netScaler.NETSCALER_URL}/saml/login`;
  const answer = await post(login, { SAMLRequest, RelayState }, url, options);
  const vouched = extractSAMLData((await answer?.text()) ?? '', ['SAMLResponse', 'RelayState']);
  if (!vouched.SAMLResponse) return false;
  const assertion = { SAMLResponse: vouched.SAMLResponse, RelayState: vouched.RelayState ?? RelayState };
  return Boolean((await post(`${domain}/cgi/samlauth`, assertion, login, options))?.ok);
}

/**
 * Asks an address behind a gateway of its own. If that answers with its sign-in page, the app signs in there and asks
 * again. Answers nothing when no answer comes.
 */
export async function SamlRequest(url: string, options: HttpInit, domain: string): Promise<Response | undefined> {
  const answer = await send(url, options);
  if (!answer?.ok || isJson(answer)) return answer;
  const isSignedIn = await openSession(await answer.text(), url, domain, options);
  return isSignedIn ? send(url, options) : answer;
}
