import { config } from '../../../base/config';
import { Logger } from '../../../base/log/Logger';
import { callService } from '../../frame/requests/callService';
import type { ExternalMobileAppConfig } from './ExternalMobileAppConfig';

const logger = new Logger('IntegrationManagerService');

/** The sign-in waits for it, and there is a stored list. */
const PATIENCE = 2000;

/** Asks which companion apps there are. */
export const fetchExternalMobileApps = () =>
  callService<readonly ExternalMobileAppConfig[]>({
    url: `${config.INTEGRATION_MANAGER_API_URL}/externalMobileApps`,
    askedBy: 'signIn',
    requestParams: { deadline: Date.now() + PATIENCE },
    logger,
  });

export default fetchExternalMobileApps;
