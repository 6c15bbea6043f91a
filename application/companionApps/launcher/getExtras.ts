import { getStore } from '../../../base/holders/storeHolder';
import type { LaunchExtras } from '../../../device/launch';
import { authSessionData, type ExternalMobileAppConfig } from '../catalogue';

type Permissions = Partial<Pick<ExternalMobileAppConfig, 'cookiesPermission' | 'tokenPermission' | 'customConfig'>>;

async function cookieExtras({ customConfig }: Permissions): Promise<LaunchExtras> {
  const own = customConfig?.customNetscaler;
  if (own) {
    const { cookieNscTmaa, cookieNscTmas } = await authSessionData.getCookiesForCustomUrl(own);
    return { cookie_nsc_tmaa: cookieNscTmaa, cookie_nsc_tmas: cookieNscTmas };
  }
  const { cookieNscTmaa, cookieNscTmas, cookieNscAaac } = await authSessionData.getCookiesFromNetScaler();
  return { cookie_nsc_tmaa: cookieNscTmaa, cookie_nsc_tmas: cookieNscTmas, cookie_nsc_aaac: cookieNscAaac };
}

/** The session data that a companion app asked for, as far as the catalogue lets it have them. */
export async function getExtras(
  renewCookies?: boolean | string,
  renewToken?: boolean | string,
  app: Permissions = {},
): Promise<LaunchExtras> {
  const session = getStore()?.getState().commonDataState;
  const mayHaveToken = Boolean(renewToken) && app.tokenPermission === true;
  const mayHaveCookies = Boolean(renewCookies) && app.cookiesPermission === true;
  return {
    offline_mode: !session?.isLoggedOnline,
    signum: session?.loggedUser.signum,
    ...(mayHaveToken && { token_oauth2: authSessionData.getIdentityToken() }),
    ...(mayHaveCookies && (await cookieExtras(app))),
  };
}
