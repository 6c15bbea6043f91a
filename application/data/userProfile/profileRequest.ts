import { config } from '../../../base/config';
import { Logger } from '../../../base/log/Logger';
import { callService } from '../../frame/requests/callService';
import { type Answer, type Asker, Request } from '../../frame/requests/Request';

export const logger = new Logger('UserProfileService');

export interface ProfileCall {
  readonly method?: 'GET' | 'POST' | 'PUT' | 'DELETE';
  /** The parts of the path behind "/api". They may hold any character, as the names of users and nodes do. */
  readonly path: readonly string[];
  readonly headers?: Readonly<Record<string, string>>;
  readonly askedBy?: Asker;
  /** Sent as JSON. */
  readonly body?: unknown;
}

const JSON_BODY = { 'Content-Type': 'application/json' };
export const JSON_BOTH_WAYS = { Accept: 'application/json', ...JSON_BODY };

const requestOf = ({ method = 'GET', path, headers, askedBy, body }: ProfileCall) => ({
  url: `${config.USER_PROFILE_SERVICE_URL}/api/${path.map(encodeURIComponent).join('/')}`,
  askedBy,
  requestParams: {
    method,
    headers: { ...(body === undefined ? {} : JSON_BODY), ...headers },
    body: body === undefined ? undefined : JSON.stringify(body),
  },
});

/** For the few that read the answer themselves. */
export const sendToProfile = (call: ProfileCall): Promise<Answer> => Request(requestOf(call));

export const callProfile = <Payload = unknown>(call: ProfileCall) =>
  callService<Payload>({ ...requestOf(call), logger, mayBeEmpty: true });
