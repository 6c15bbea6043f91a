import { Logger } from '../../../base/log/Logger';
import { httpFetch } from '../../../device/http';
import { extractSAMLData } from '../../frame/requests/markup';
import { authSessionData, type GatewayCookies } from '../catalogue';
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

async function renew(address: string, gateway: GatewayCookies): Promise<void> {
  if (await hasSession(address)) {
    logger.debug(`CookieManager contains valid cookies for domain ${address}`);
    return;
  }
  logger.debug(`Doing SAMLRequest for domain ${address}`);
  await SamlRequest(address, optionsWith(gateway, ';'), address);
}

/** Opens new sessions at the companion apps' own gateways. Never rejects: a failure there only concerns that app. */
export async function prepareExternalAppsCookies(): Promise<void> {
  try {
    const apps = (await getExternalMobileApps()) ?? [];
    const gateway = await authSessionData.getCookiesFromKalborNetScaler();
    await Promise.all(
      apps.map(async ({ nameShort, customConfig }) => {
        if (!customConfig?.customNetscaler) return;
        await renew(customConfig.customNetscaler, gateway).catch((error) =>
          logger.warn(`No session for ${nameShort}: ${Logger.formatErrorLog(error)}`),
        );
      }),
    );
  } catch (error) {
    logger.error(error);
  }
}
