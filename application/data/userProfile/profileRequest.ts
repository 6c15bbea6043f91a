import { config } from '../../../base/config';
import { Logger } from '../../../base/log/Logger';
import { type Answer, Request } from '../../frame/requests/Request';
import { ServiceError, ServiceResponse } from '../../frame/requests/ServiceResponse';
import { isAuthenticatedResponse } from '../../signIn/gateway/authenticated';

export const logger = new Logger('UserProfileService');

export interface ProfileCall {
  readonly method?: 'GET' | 'POST' | 'PUT' | 'DELETE';
  /** What follows "/api". Each part may hold any letter: names of users and nodes do. */
  readonly path: readonly string[];
  readonly headers?: Readonly<Record<string, string>>;
  /** Sent as JSON. */
  readonly body?: unknown;
}

const JSON_BODY = { 'Content-Type': 'application/json' };
export const JSON_BOTH_WAYS = { Accept: 'application/json', ...JSON_BODY };

export const sendToProfile = ({ method = 'GET', path, headers, body }: ProfileCall): Promise<Answer> =>
  Request({
    url: `${config.USER_PROFILE_SERVICE_URL}/api/${path.map(encodeURIComponent).join('/')}`,
    requestParams: {
      method,
      headers: { ...(body === undefined ? {} : JSON_BODY), ...headers },
      body: body === undefined ? undefined : JSON.stringify(body),
    },
  });

export function failedResponse<Payload>(error: unknown): ServiceResponse<Payload> {
  logger.error(error);
  return new ServiceResponse<Payload>(false, undefined, new ServiceError(undefined, Logger.formatErrorLog(error)));
}

async function readOrNothing<Body>(read: Promise<Body>): Promise<Body | undefined> {
  try {
    return await read;
  } catch (error) {
    logger.warn(error);
    return undefined;
  }
}

/** Sends a call and reads its answer. Never rejects; a success may come without a body. */
export async function callProfile<Payload = unknown>(call: ProfileCall): Promise<ServiceResponse<Payload>> {
  try {
    const answer = await sendToProfile(call);
    if (!isAuthenticatedResponse(answer)) {
      return new ServiceResponse<Payload>(false, undefined, new ServiceError(401, 'The user is not authenticated'));
    }
    if (answer.ok) return new ServiceResponse<Payload>(true, await readOrNothing(answer.json()));
    const text = await readOrNothing(answer.text());
    return new ServiceResponse<Payload>(false, undefined, new ServiceError(answer.status, text));
  } catch (error) {
    return failedResponse(error);
  }
}
