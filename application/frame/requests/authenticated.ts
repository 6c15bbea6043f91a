import { config } from '../../../base/config';
import { httpFetch } from '../../../device/http';
import { nearDeadline } from './deadlines';

/** The platform puts it on every answer to a signed-in user. The gateway's own pages lack it. */
export const VANTOR_API_HEADER = 'vantor-authenticated';

interface AnswerWithHeaders {
  readonly headers?: { get(name: string): unknown };
}

export function isAuthenticatedResponse(answer?: AnswerWithHeaders | null): boolean {
  const mark = answer?.headers?.get(VANTOR_API_HEADER);
  return mark === 'true' || mark === true;
}

/** Asks whether the gateway session lives, which also prolongs it. Rejects when no answer comes. */
export const isAuthenticated = async (): Promise<boolean> =>
  isAuthenticatedResponse(
    await httpFetch(config.netScaler.MAINTAIN_SESSION_PING_ENDPOINT, { deadline: nearDeadline() }),
  );
