import { Logger } from '../../../base/log/Logger';
import { t } from '../../../base/texts';
import { type Answer, isOutOfOrder } from './answer';
import { isAuthenticatedResponse } from './authenticated';
import { HttpErrorCodeMessages } from './httpTexts';
import { isPage } from './markup';
import { ServiceError, ServiceResponse } from './ServiceResponse';

const logger = new Logger('ProduceServiceResponse');

interface ErrorBody {
  readonly Message?: unknown;
  readonly message?: unknown;
}

/** A service that refuses sends a record with a message, a text in quotes, plain text, a page, or nothing. */
export function refusalIn(body: string): string | undefined {
  try {
    const told: ErrorBody | string | null = JSON.parse(body);
    const words = typeof told === 'string' ? told : told?.Message || told?.message;
    return typeof words === 'string' ? words : undefined;
  } catch {
    logger.warn('Not a JSON response!');
    // A page says nothing that users could read.
    return isPage(body) ? undefined : body;
  }
}

async function refusalOf(answer: Answer): Promise<string | undefined> {
  const body = await answer.text().catch(() => '');
  if (body) return refusalIn(body);
  logger.warn('No error response at all!');
  return answer.statusText || HttpErrorCodeMessages[answer.status];
}

/** Why the platform itself did not answer, in words that tell users what they can do. */
function missed({ headers, session, status }: Answer): ServiceError {
  if (session === 'over') return new ServiceError(401, t('Commons.ConfirmRequestLoginTitle'));
  if (!headers) return new ServiceError(401, t('Login.NetworkError'));
  // After an outage on the way, the user may still be signed in.
  const reason = isOutOfOrder(status) ? status : 401;
  return new ServiceError(reason, HttpErrorCodeMessages[reason]);
}

/** Rejects only when a success has no JSON body though it should. */
// biome-ignore lint/suspicious/noExplicitAny: a client that names no type leaves its payload to the caller.
export async function ProduceServiceResponse<Payload = any>(
  answer: Answer,
  mayBeEmpty = false,
  read = (given: Answer): Promise<Payload> => given.json(),
): Promise<ServiceResponse<Payload>> {
  const failed = (error: ServiceError) => new ServiceResponse<Payload>(false, undefined, error);
  if (!isAuthenticatedResponse(answer)) return failed(missed(answer));
  if (!answer.ok) return failed(new ServiceError(answer.status, await refusalOf(answer)));
  const body = read(answer);
  const payload = await (mayBeEmpty ? body.catch(() => undefined) : body);
  return new ServiceResponse(true, payload, undefined, answer.status);
}
