import { Logger } from '../../../base/log/Logger';
import type { Answer } from './answer';
import { ProduceServiceResponse } from './ProduceServiceResponse';
import { Request, type RequestOptions } from './Request';
import { ServiceError, ServiceResponse } from './ServiceResponse';

export interface ServiceCall<Payload> extends RequestOptions {
  /** Writes what went wrong under the name of the service's client. */
  readonly logger: Logger;
  /** Whether a success need not carry anything to read. */
  readonly mayBeEmpty?: boolean;
  /** How a success is read that is no JSON. */
  readonly read?: (answer: Answer) => Promise<Payload>;
}

/** What a call comes to that ended in an exception. */
export function failedResponse<Payload>(logger: Logger, error: unknown): ServiceResponse<Payload> {
  logger.error(error);
  return new ServiceResponse<Payload>(false, undefined, new ServiceError(undefined, Logger.formatErrorLog(error)));
}

/** Calls a service of the platform, and tells its answer, its refusal or a failure in one shape. Never rejects. */
// biome-ignore lint/suspicious/noExplicitAny: a client that names no type leaves its payload to the caller.
export async function callService<Payload = any>(call: ServiceCall<Payload>): Promise<ServiceResponse<Payload>> {
  const { logger, mayBeEmpty, read, ...options } = call;
  try {
    return await ProduceServiceResponse<Payload>(await Request(options), mayBeEmpty, read);
  } catch (error) {
    return failedResponse(logger, error);
  }
}
