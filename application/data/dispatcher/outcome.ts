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

/** Decides what becomes of an operation. It must not be refused, and so be lost, because a token has expired. */
export function outcomeOf({ ok, status, isAuthenticated, isTokenNew }: AnswerFacts) {
  if (!isAuthenticated || (status === TOKEN_EXPIRED && !isTokenNew)) return OP_STATUS.RETRY;
  return ok ? OP_STATUS.PROCESSED : OP_STATUS.ERROR;
}
