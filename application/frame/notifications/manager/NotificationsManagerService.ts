import { config } from '../../../../base/config';
import { Logger } from '../../../../base/log/Logger';
import { isAuthenticatedResponse } from '../../../signIn/gateway/authenticated';
import { type Answer, Request } from '../../requests/Request';
import { ServiceError, ServiceResponse } from '../../requests/ServiceResponse';
import { NotificationStatus, type NotificationStatusName, type PushNotification } from '../types';

const logger = new Logger('NotificationsManagerService');

export interface NotificationsPage {
  readonly notifications: readonly PushNotification[];
  /** How many the server holds for the user in all. */
  readonly totalCount: number;
}

const address = (path = '') => `${config.pushNotifications.NOTIFIACATIONS_MANAGER}/v1/Notifications${path}`;

async function errorText(answer: Answer): Promise<string> {
  try {
    if (answer.status === 401) return await answer.text();
    const body: unknown = await answer.json();
    return typeof body === 'string' ? body : JSON.stringify(body);
  } catch (error) {
    logger.warn(error);
    return `API responded with HTTP code ${answer.status}`;
  }
}

async function call<Payload>(
  asked: Promise<Answer>,
  read: (answer: Answer) => Promise<Payload> | undefined,
): Promise<ServiceResponse<Payload>> {
  const failed = (status: number | undefined, message: string) =>
    new ServiceResponse<Payload>(false, undefined, new ServiceError(status, message));
  try {
    const answer = await asked;
    if (!isAuthenticatedResponse(answer)) return failed(401, 'The user is not authenticated');
    if (!answer.ok) return failed(answer.status, await errorText(answer));
    return new ServiceResponse(true, await read(answer), undefined, answer.status);
  } catch (error) {
    logger.error(error);
    return failed(undefined, Logger.formatErrorLog(error));
  }
}

/** The server's store of everything that was ever sent to the user. */
export const NotificationsManagerService = {
  NotificationStatus,

  /** Where the session has ended, `goBackAction` runs once the user is back from signing in. */
  getNotifications: (
    skip?: number,
    take?: number,
    goBackAction?: () => unknown,
  ): Promise<ServiceResponse<NotificationsPage>> => {
    const paging = Object.entries({ skip, take }).filter(([, value]) => value !== undefined);
    const query = paging.map(([name, value]) => `${name}=${value}`).join('&');
    const url = address(query && `?${query}`);
    return call(Request({ url, requestParams: { method: 'GET' }, goBackAction }), (answer) => answer.json());
  },

  updateNotificationsStatus: (
    notificationsIds: readonly number[],
    status: NotificationStatusName,
  ): Promise<ServiceResponse<undefined>> =>
    call(
      Request({
        url: address('/status'),
        requestParams: {
          method: 'POST',
          headers: { 'Content-Type': 'application/json' },
          body: JSON.stringify({ notificationsIds, status }),
        },
      }),
      () => undefined,
    ),
};
