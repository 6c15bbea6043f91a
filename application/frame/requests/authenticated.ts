import { config } from '../../../base/config';
import { httpFetch } from '../../../device/http';
import { nearDeadline } from './deadlines';

/** The platform puts this header on every answer to a signed-in user. The gateway's own pages lack it. */
export const VANTOR_API_HEADER = 'vantor-authenticated';

interface AnswerWithHeaders {
  readonly headers?: { get(name: string): unknown };
}

export function isAuthenticatedResponse(answer?: AnswerWithHeaders | null): boolean {
  const mark = answer?.headers?.get(VANTOR_API_HEADER);
  return mark === 'true' || mark === true;
}

const hostOf = (address: string) => /^https?:\/\/[^/]*/i.exec(address)?.[0];

/** A network with a sign-in of its own answers for every host, with a page from elsewhere. */
const isFromElsewhere = ({ url }: Response) => {
  const { VANTOR_URL, NETSCALER_URL } = config.netScaler;
  return url !== '' && ![VANTOR_URL, NETSCALER_URL].map(hostOf).includes(hostOf(url));
};

/** A gateway that knows nobody answers with its sign-in, or with one of these. All other errors say nothing of that. */
const KNOWS_NOBODY = [401, 403];

/**
 * Asks whether the gateway session is alive, and so prolongs it. Rejects if that stays unknown, because no answer came
 * or the answer came from somebody else.
 */
export async function isAuthenticated(): Promise<boolean> {
  const answer = await httpFetch(config.netScaler.MAINTAIN_SESSION_PING_ENDPOINT, { deadline: nearDeadline() });
  if (isAuthenticatedResponse(answer)) return true;
  if ((answer.status >= 400 && !KNOWS_NOBODY.includes(answer.status)) || isFromElsewhere(answer)) {
    throw new Error(`The gateway did not answer: ${answer.status} from ${hostOf(answer.url)}`);
  }
  return false;
}
