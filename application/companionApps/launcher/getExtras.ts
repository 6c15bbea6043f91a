import type { LaunchExtras } from '../../../device/launch';
import { cookieExtras, offlineExtras, type Permissions, signumExtras, tokenExtras } from './extras';

/** The session data that a companion app has asked for, as far as the catalogue allows them. */
export async function getExtras(
  renewCookies?: boolean | string,
  renewToken?: boolean | string,
  app: Permissions = {},
): Promise<LaunchExtras> {
  return {
    ...offlineExtras(),
    ...signumExtras(),
    ...(renewToken && tokenExtras(app)),
    ...(renewCookies && (await cookieExtras(app))),
  };
}
