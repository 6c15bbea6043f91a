import { OP_STATUS } from './operations';

/** What an answer to a sent operation tells. */
export interface Verdict {
  readonly ok: boolean;
  readonly status: number;
  /** Whether the platform itself answered, not the gateway's sign-in page or the app for want of an answer. */
  readonly isAuthenticated: boolean;
  /** Whether it went out with a token made for it, after the one before was turned away. */
  readonly isTokenNew: boolean;
}

const TOKEN_EXPIRED = 401;

/** What becomes of an operation. An expired token says nothing about it: refusing it for that would lose it. */
export function outcomeOf({ ok, status, isAuthenticated, isTokenNew }: Verdict) {
  if (!isAuthenticated || (status === TOKEN_EXPIRED && !isTokenNew)) return OP_STATUS.RETRY;
  return ok ? OP_STATUS.PROCESSED : OP_STATUS.ERROR;
}
