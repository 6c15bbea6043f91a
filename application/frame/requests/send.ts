import { Logger } from '../../../base/log/Logger';
import { maskSecrets } from '../../../base/log/maskSecrets';
import { httpFetch, NETWORK_REQUEST_FAILED } from '../../../device/http';
import { type Answer, unavailableResponse } from './answer';
import type { RequestParams } from './authorization';

export const logger = new Logger('Request');

/** Sends a call, and once more when the network fails it. Never rejects. */
export async function doActualRequest(
  url: string,
  params: RequestParams,
  logRequest: boolean,
  isRetry = false,
): Promise<Answer> {
  try {
    if (logRequest) {
      logger.debug(maskSecrets(`Request on address: ${url}, with params: ${JSON.stringify(params)}`));
    }
    const answer = await httpFetch(url, params);
    // The body may hold anything, and the log leaves the phone.
    if (logRequest) logger.dir({ url: maskSecrets(answer.url), status: answer.status });
    return answer;
  } catch (error) {
    const text = Logger.formatErrorLog(error);
    if (!isRetry && text.includes(NETWORK_REQUEST_FAILED)) {
      logger.warn(`Retrying doActualRequest on ${text}`);
      return doActualRequest(url, params, logRequest, true);
    }
    logger.error(text);
    return unavailableResponse(url, 418);
  }
}
