import { config } from '../../../base/config';
import { Logger } from '../../../base/log/Logger';
import { callService } from '../../frame/requests/callService';
import type { ExternalMobileAppConfig } from './ExternalMobileAppConfig';

const logger = new Logger('IntegrationManagerService');

const PATIENCE = 30_000;

export const fetchExternalMobileApps = () =>
  callService<readonly ExternalMobileAppConfig[]>({
    url: `${config.INTEGRATION_MANAGER_API_URL}/externalMobileApps`,
    askedBy: 'signIn',
    requestParams: { deadline: Date.now() + PATIENCE },
    logger,
  });

export default fetchExternalMobileApps;
