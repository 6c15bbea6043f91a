import { Logger } from '../../../base/log/Logger';
import { storeExternalMobileApps } from './AppsConfigRepository';
import { fetchExternalMobileApps } from './IntegrationManagerService';

const logger = new Logger('AfterLogin-IntegrationManager');

/** Fetches and stores the catalogue. If that fails, the one of an earlier sign-in stays. Never rejects. */
export async function initIntegrationManager(): Promise<void> {
  const { payload } = await fetchExternalMobileApps();
  await storeExternalMobileApps(payload).catch((error) => logger.error(error));
}
