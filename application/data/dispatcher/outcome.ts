import { OP_STATUS } from './operations';

export interface AnswerFacts {
  readonly ok: boolean;
  readonly status: number;
  /** Whether the platform itself answered, not the gateway with its sign-in page, or the app for lack of an answer. */
  readonly isAuthenticated: boolean;
  /** Whether it went out with a new token, after the platform had turned away the old one. */
  readonly isTokenNew: boolean;
}

const TOKEN_EXPIRED = 401;
/** A busy server says "not now" by 429 and 503. By 502 and 504, something before it says that its answer was lost. */
const NO_VERDICT = [429, 502, 503, 504];

/**
 * Decides what becomes of an operation. A token that has expired or a server that is busy has refused nothing: the
 * operation goes out again. If it had arrived all the same, the server knows it by its ids.
 */
export function outcomeOf({ ok, status, isAuthenticated, isTokenNew }: AnswerFacts) {
  const isUndecided = NO_VERDICT.includes(status) || (status === TOKEN_EXPIRED && !isTokenNew);
  if (!isAuthenticated || isUndecided) return OP_STATUS.RETRY;
  return ok ? OP_STATUS.PROCESSED : OP_STATUS.ERROR;
}
