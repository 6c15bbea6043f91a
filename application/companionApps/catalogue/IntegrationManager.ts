import { Logger } from '../../../base/log/Logger';
import type { Asker } from '../../frame/requests/Request';
import { storeExternalMobileApps } from './AppsConfigRepository';
import { fetchExternalMobileApps } from './IntegrationManagerService';

const logger = new Logger('AfterLogin-IntegrationManager');

/** Fetches and stores the catalogue. If that fails, the last one stays. Answers whether it came. Never rejects. */
export async function initIntegrationManager(askedBy?: Asker): Promise<boolean> {
  const { ok, payload } = await fetchExternalMobileApps(askedBy);
  await storeExternalMobileApps(payload).catch((error) => logger.error(error));
  return ok;
}
