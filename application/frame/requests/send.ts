import { Logger } from '../../../base/log/Logger';
import { maskSecrets } from '../../../base/log/maskSecrets';
import { isOffline } from '../../../base/utils/CallbackUtil';
import { httpFetch, NETWORK_REQUEST_FAILED } from '../../../device/http';
import { type Answer, unavailableResponse } from './answer';
import type { RequestParams } from './authorization';
import { deadlineOfSignIn } from './deadlines';

export const logger = new Logger('Request');

/** Sends a call, and sends it again if it fails while the phone has a network. Never rejects. */
export async function doActualRequest(
  url: string,
  params: RequestParams,
  logRequest: boolean,
  log: Pick<Logger, 'warn' | 'error'> = logger,
  deadline = params.deadline ?? deadlineOfSignIn(),
  isRetry = false,
): Promise<Answer> {
  try {
    if (logRequest) {
      // The log leaves the phone, so it gets no bodies: they may hold anything.
      const { body, ...others } = params;
      logger.debug(maskSecrets(`Request on address: ${url}, with params: ${JSON.stringify(others)}`));
    }
    const answer = await httpFetch(url, { ...params, deadline });
    if (logRequest) logger.dir({ url: maskSecrets(answer.url), status: answer.status });
    return answer;
  } catch (error) {
    const text = Logger.formatErrorLog(error);
    if (!isRetry && !isOffline() && text.includes(NETWORK_REQUEST_FAILED)) {
      log.warn(`Retrying doActualRequest on ${text}`);
      return doActualRequest(url, params, logRequest, log, deadline, true);
    }
    log.error(text);
    return unavailableResponse(url, 418);
  }
}
