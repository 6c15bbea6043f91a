import { config } from '../../../base/config';
import { Logger } from '../../../base/log/Logger';
import { type Answer, type Asker, Request, type RequestParams } from '../../frame/requests/Request';
import { ServiceError, ServiceResponse } from '../../frame/requests/ServiceResponse';

export const log = new Logger('FeedbackService');

export const JSON_HEADERS = { 'Content-Type': 'application/json' };

export const askFeedbackApi = (path: string, requestParams: RequestParams, askedBy?: Asker): Promise<Answer> =>
  Request({ url: `${config.FEEDBACK_API_URL}${path}`, requestParams, askedBy });

/** The reason that the service gave for a refusal, or `otherwise` when it gave none. */
export async function refusalOf(answer: Answer, otherwise: string): Promise<string> {
  const told: unknown = await answer.json().catch(() => undefined);
  return told ? Logger.formatErrorLog(told) : otherwise;
}

export const refused = <Payload>(status: number, message: string, payload?: Payload) =>
  new ServiceResponse<Payload>(false, payload, new ServiceError(status, message));
