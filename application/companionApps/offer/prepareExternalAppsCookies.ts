import { Logger } from '../../../base/log/Logger';
import { httpFetch } from '../../../device/http';
import { extractSAMLData } from '../../frame/requests/markup';
import { authSessionData, type ExternalMobileAppConfig, type GatewayCookies } from '../catalogue';
import { SamlRequest } from '../editions';
import { getExternalMobileApps } from './offeredApps';

const logger = new Logger('AfterLogin-IntegrationManager');

const PATIENCE = 30_000;

const optionsWith = (cookies: Pick<GatewayCookies, 'cookieNscTmaa' | 'cookieNscTmas'>, end = '') => ({
  headers: {
    cookie: `NSC_TMAA=${cookies.cookieNscTmaa}; NSC_TMAS=${cookies.cookieNscTmas}${end}`,
    'cache-control': 'no-cache',
  },
  deadline: Date.now() + PATIENCE,
});

/** Whether the address answers with something else than its sign-in page. */
async function hasSession(address: string): Promise<boolean> {
  try {
    const cookies = await authSessionData.getCookiesForCustomUrl(address);
    const answer = await httpFetch(address, optionsWith(cookies));
    const { SAMLRequest, RelayState } = extractSAMLData(await answer.text(), ['SAMLRequest', 'RelayState']);
    return SAMLRequest === undefined || RelayState === undefined;
  } catch {
    return false;
  }
}

async function renew(address: string): Promise<void> {
  if (await hasSession(address)) {
    logger.debug(`CookieManager contains valid cookies for domain ${address}`);
    return;
  }
  logger.debug(`Doing SAMLRequest for domain ${address}`);
  const gateway = await authSessionData.getCookiesFromKalborNetScaler();
  await SamlRequest(address, optionsWith(gateway, ';'), address);
}

const renewals = new Map<string, Promise<void>>();

/** After a sign-in, a waiting app may want the session that is just being opened. Two at once would mix their cookies. */
function renewTogether(address: string): Promise<void> {
  const renewal = renewals.get(address) ?? renew(address).finally(() => renewals.delete(address));
  renewals.set(address, renewal);
  return renewal;
}

/** Opens a new session at the gateway of a companion app that has its own. Never rejects: a failure only concerns it. */
export async function prepareCookiesOf({ nameShort, customConfig }: ExternalMobileAppConfig): Promise<void> {
  if (!customConfig?.customNetscaler) return;
  await renewTogether(customConfig.customNetscaler).catch((error) =>
    logger.warn(`No session for ${nameShort}: ${Logger.formatErrorLog(error)}`),
  );
}

/** Does so for all companion apps. Never rejects. */
export async function prepareExternalAppsCookies(): Promise<void> {
  try {
    await Promise.all(((await getExternalMobileApps()) ?? []).map(prepareCookiesOf));
  } catch (error) {
    logger.error(error);
  }
}
