import { Logger } from '../../../base/log/Logger';
import { isAuthenticatedResponse } from '../../signIn/gateway/authenticated';
import type { Answer } from './answer';
import { HttpErrorCodeMessages } from './httpTexts';
import { ServiceError, ServiceResponse } from './ServiceResponse';

const logger = new Logger('ProduceServiceResponse');

interface ErrorBody {
  readonly Message?: string;
  readonly message?: string;
}

async function errorBody(answer: Answer): Promise<ErrorBody> {
  const text = await answer.text().catch(() => '');
  if (!text) {
    logger.warn('No error response at all!');
    return { Message: answer.statusText || HttpErrorCodeMessages[answer.status] };
  }
  try {
    return JSON.parse(text) ?? {};
  } catch {
    logger.warn('Not a JSON response!');
    return { Message: text };
  }
}

/** Rejects only when the body of a success is not JSON. */
// biome-ignore lint/suspicious/noExplicitAny: a client that names no type leaves its payload to the caller.
export async function ProduceServiceResponse<Payload = any>(answer: Answer): Promise<ServiceResponse<Payload>> {
  if (!isAuthenticatedResponse(answer)) {
    return new ServiceResponse<Payload>(false, undefined, new ServiceError(401, HttpErrorCodeMessages[401]));
  }
  if (answer.ok) return new ServiceResponse<Payload>(true, await answer.json());
  const { Message, message } = await errorBody(answer);
  return new ServiceResponse<Payload>(false, undefined, new ServiceError(answer.status, Message || message));
}
