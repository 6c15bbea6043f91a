import { config } from '../../../base/config';
import { Logger } from '../../../base/log/Logger';
import { type Answer, Request } from '../../frame/requests/Request';
import { ServiceError, ServiceResponse } from '../../frame/requests/ServiceResponse';
import { isAuthenticatedResponse } from '../../signIn/gateway/authenticated';
import type { ExternalMobileAppConfig } from './ExternalMobileAppConfig';

const logger = new Logger('IntegrationManagerService');

type Catalogue = readonly ExternalMobileAppConfig[];

async function withoutFailing<Body>(read: Promise<Body>): Promise<Body | undefined> {
  try {
    return await read;
  } catch (error) {
    logger.warn(error);
    return undefined;
  }
}

async function responseTo(answer: Answer): Promise<ServiceResponse<Catalogue>> {
  const failed = (status: number, message?: string) =>
    new ServiceResponse<Catalogue>(false, undefined, new ServiceError(status, message));
  if (!isAuthenticatedResponse(answer)) return failed(401, 'The user is not authenticated');
  if (!answer.ok) return failed(answer.status, await withoutFailing(answer.text()));
  return new ServiceResponse<Catalogue>(true, await withoutFailing(answer.json()));
}

/** Asks which companion apps there are. Never rejects; a list that cannot be read is no payload. */
export async function fetchExternalMobileApps(): Promise<ServiceResponse<Catalogue>> {
  try {
    return await responseTo(await Request({ url: `${config.INTEGRATION_MANAGER_API_URL}/externalMobileApps` }));
  } catch (error) {
    logger.error(error);
    return new ServiceResponse<Catalogue>(false, undefined, new ServiceError(undefined, Logger.formatErrorLog(error)));
  }
}

export default fetchExternalMobileApps;
