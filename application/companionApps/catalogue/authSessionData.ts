import { config } from '../../../base/config';
import { type CookieTable, cookies } from '../../../device/cookies';
import { deviceInformation } from '../../../device/info';
import { signedInUser } from '../../frame/session/signedInUser';

/** A missing cookie is an empty text. */
export interface GatewayCookies {
  readonly cookieNscTmaa: string;
  readonly cookieNscTmas: string;
  readonly cookieNscAaac: string;
}

const cookieValue = (table: CookieTable, name: string): string => table[name]?.value ?? '';

export async function getCookiesForCustomUrl(url: string): Promise<Omit<GatewayCookies, 'cookieNscAaac'>> {
  const table = await cookies.get(url);
  return { cookieNscTmaa: cookieValue(table, 'NSC_TMAA'), cookieNscTmas: cookieValue(table, 'NSC_TMAS') };
}

const cookiesOf = async (sessionUrl: string): Promise<GatewayCookies> => ({
  ...(await getCookiesForCustomUrl(sessionUrl)),
  cookieNscAaac: cookieValue(await cookies.get(config.netScaler.NETSCALER_URL), 'NSC_AAAC'),
});

/** What a companion app may need to act for the user. Never log any of it. */
export const authSessionData = {
  getCookiesFromNetScaler: () => cookiesOf(config.netScaler.VANTOR_URL),
  getCookiesFromKalborNetScaler: () => cookiesOf(config.netScaler.NETSCALER_URL),
  getCookiesForCustomUrl,
  getIdentityToken: () => signedInUser()?.identityToken,
  getUserIdmGroups: () => signedInUser()?.idmGroups,
  getAppBundleId: () => deviceInformation.bundleId,
};
