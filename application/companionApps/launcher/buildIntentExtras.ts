import { Logger } from '../../../base/log/Logger';
import type { LaunchExtras } from '../../../device/launch';
import type { ExternalMobileAppConfig } from '../catalogue';
import { cookieExtras, offlineExtras, requesterExtras, signumExtras, tokenExtras } from './extras';

const logger = new Logger('IntentExtras');

/** The data that a companion app is started with: only what its record asks for and allows. */
export async function buildIntentExtras(app: ExternalMobileAppConfig): Promise<LaunchExtras> {
  const extras: LaunchExtras = {
    ...(app.sendRequesterBundleId === true && requesterExtras()),
    ...(app.sendOfflineModeFlag === true && offlineExtras()),
    ...(app.sendUserSignum === true && signumExtras()),
    ...(await cookieExtras(app)),
    ...tokenExtras(app),
  };
  // Log the names only, never the values.
  logger.info(`${app.nameShort} gets ${Object.keys(extras).join(', ') || 'nothing'}`);
  return extras;
}
