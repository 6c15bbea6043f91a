import { config } from '../../../base/config';
import { Logger } from '../../../base/log/Logger';
import { callService } from '../../frame/requests/callService';
import type { Asker } from '../../frame/requests/Request';
import type { ExternalMobileAppConfig } from './ExternalMobileAppConfig';

const logger = new Logger('IntegrationManagerService');

const PATIENCE = 30_000;

export const fetchExternalMobileApps = (askedBy: Asker = 'signIn') =>
  callService<readonly ExternalMobileAppConfig[]>({
    url: `${config.INTEGRATION_MANAGER_API_URL}/externalMobileApps`,
    askedBy,
    // A user may have to sign in first, which takes them as long as it takes.
    requestParams: askedBy === 'user' ? {} : { deadline: Date.now() + PATIENCE },
    logger,
  });

export default fetchExternalMobileApps;
