import { getStore } from '../../../base/holders/storeHolder';
import type { LaunchExtras } from '../../../device/launch';
import { authSessionData, type ExternalMobileAppConfig } from '../catalogue';
import { IntentExtrasKeys as Keys } from './IntentExtrasKeys';

export type Permissions = Partial<
  Pick<ExternalMobileAppConfig, 'cookiesPermission' | 'tokenPermission' | 'customConfig'>
>;

const session = () => getStore()?.getState().commonDataState;

export const offlineExtras = (): LaunchExtras => ({ [Keys.OFFLINE_MODE]: !session()?.isLoggedOnline });

export const signumExtras = (): LaunchExtras => ({ [Keys.SIGNUM]: session()?.loggedUser.signum });

export const requesterExtras = (): LaunchExtras => ({ [Keys.REQUESTER_BUNDLE_ID]: authSessionData.getAppBundleId() });

/** Empty for an app that may not have the token. */
export const tokenExtras = ({ tokenPermission }: Permissions): LaunchExtras =>
  tokenPermission === true ? { [Keys.TOKEN_OAUTH2]: authSessionData.getIdentityToken() } : {};

/** Empty for an app that may not have cookies. An app with a gateway of its own gets the cookies of that one. */
export async function cookieExtras({ cookiesPermission, customConfig }: Permissions): Promise<LaunchExtras> {
  if (cookiesPermission !== true) return {};
  const own = customConfig?.customNetscaler;
  if (own) {
    const { cookieNscTmaa, cookieNscTmas } = await authSessionData.getCookiesForCustomUrl(own);
    return { [Keys.COOKIE_NSC_TMAA]: cookieNscTmaa, [Keys.COOKIE_NSC_TMAS]: cookieNscTmas };
  }
  const { cookieNscTmaa, cookieNscTmas, cookieNscAaac } = await authSessionData.getCookiesFromNetScaler();
  return {
    [Keys.COOKIE_NSC_TMAA]: cookieNscTmaa,
    [Keys.COOKIE_NSC_TMAS]: cookieNscTmas,
    [Keys.COOKIE_NSC_AAAC]: cookieNscAaac,
  };
}
