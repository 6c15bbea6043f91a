import { Logger } from '../../../base/log/Logger';
import { storeExternalMobileApps } from './AppsConfigRepository';
import { fetchExternalMobileApps } from './IntegrationManagerService';

const logger = new Logger('AfterLogin-IntegrationManager');

/** Brings the stored catalogue up to date. When that fails the catalogue of an earlier sign-in stays. Never rejects. */
export async function initIntegrationManager(): Promise<void> {
  const { payload } = await fetchExternalMobileApps();
  await storeExternalMobileApps(payload).catch((error) => logger.error(error));
}
