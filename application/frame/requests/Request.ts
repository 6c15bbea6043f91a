import { config } from '../../../base/config';
import { getStore } from '../../../base/holders/storeHolder';
import { recurringLog } from '../../../base/log/recurringLog';
import type { CommonDataState, LoggedUser } from '../../../base/session';
import { signedInUser, speaksFor } from '../session/signedInUser';
import { type Answer, unavailableResponse } from './answer';
import { isAuthenticatedResponse } from './authenticated';
import { authorizedParams, type RequestParams } from './authorization';
import { gatewayPage, isGatewayPage, watchForHtml } from './gatewayPage';
import { offerLogin, sessionIsBack, sessionIsOver } from './offerLogin';
import { renewedToken } from './renewTokens';
import { requestLogin, signInSettled } from './requestLogin';
import { doActualRequest, logger } from './send';

export type { Answer } from './answer';
export { unavailableResponse } from './answer';
export { addAuthorizationHeaders, type RequestParams } from './authorization';

/**
 * Who wants the answer. This decides what happens when nobody is signed in any more:
 * - `user`, the default: somebody pressed, opened or pulled something. They are asked to sign in, once for all calls
 *   that follow from it, and again when they try again.
 * - `app`: a timer, the queue or an event makes the call. It never interrupts anybody, and is not sent without tokens.
 * - `signIn`: the call belongs to a sign-in, and goes out as it is.
 */
export type Asker = 'user' | 'app' | 'signIn';

export interface RequestOptions {
  readonly url: string;
  readonly askedBy?: Asker;
  readonly requestParams?: RequestParams;
  readonly authorizationHeader?: string;
  /** The route to open if the user has to sign in for this call. Without it they come back to the screen. */
  readonly redirectTo?: string;
  /** Runs after that sign-in. The call is then not sent again. */
  readonly goBackAction?: () => unknown;
  /** Whether the call changes nothing at the service. This is the default for GET. */
  readonly isQuestion?: boolean;
  readonly logRequest?: boolean;
}

const SIGN_IN_AGAIN = 'Identity tokens not present. User must log in again.';

interface Call {
  readonly options: RequestOptions;
  readonly askedBy: Asker;
  /** Whether somebody can be asked to sign in for this call. */
  readonly mayAsk: boolean;
  readonly user: LoggedUser;
  /** Empty if nobody has one, or only somebody else. */
  readonly token: string;
  readonly begun: number;
  readonly recurring: ReturnType<typeof recurringLog>;
  readonly log: Pick<typeof logger, 'info' | 'warn' | 'error'>;
}

const idOf = ({ signum }: LoggedUser) => signum.toUpperCase();

/** Finds out who asks, and with what token. */
function callOf(options: RequestOptions, { loggedUser: user, routeState }: CommonDataState): Call {
  const { url, askedBy = 'user' } = options;
  const mayAsk = askedBy === 'user' && routeState.routeName !== 'Login';
  // Somebody else may be signing in. Until that is done, the screens are still those of the last user.
  const isTokenOfAnother = mayAsk && idOf(user) !== '' && !speaksFor(idOf(user));
  const recurring = recurringLog(logger, url);
  return {
    options,
    askedBy,
    mayAsk,
    user,
    token: isTokenOfAnother ? '' : user.identityToken,
    begun: performance.now(),
    recurring,
    log: askedBy === 'app' ? recurring : logger,
  };
}

function send({ options, log }: Call, token: string): Promise<Answer> {
  const { url, requestParams, authorizationHeader = config.VANTOR_AUTHORIZATION_HEADER, logRequest = false } = options;
  return doActualRequest(url, authorizedParams(requestParams, authorizationHeader, token), logRequest, log);
}

const askToSignIn = ({ options, begun }: Call, check?: boolean): Promise<void> =>
  requestLogin(options.redirectTo, options.goBackAction, check, begun);

/** A call of the app itself interrupts nobody: a notice offers the sign-in. */
function endSession({ askedBy }: Call): void {
  sessionIsOver();
  if (askedBy === 'app') offerLogin();
}

/** Asks the user of a call that met no session to sign in. If it is a question, it then goes out again. */
async function afterSignIn(call: Call, answer: Answer, check?: boolean): Promise<Answer> {
  endSession(call);
  if (!call.mayAsk) return answer;
  await askToSignIn(call, check);

  const { requestParams, redirectTo, goBackAction } = call.options;
  const { isQuestion = (requestParams?.method ?? 'GET') === 'GET' } = call.options;
  if (!isQuestion || redirectTo || goBackAction) return answer;
  await signInSettled();
  const token = signedInUser()?.identityToken;
  const hasNewSession = token && token !== call.token && speaksFor(idOf(call.user));
  return hasNewSession ? Request(call.options) : answer;
}

/** Sends a call whose token has expired once more, with a new one. If there is none, the refusal stands. */
async function withNewToken(call: Call, refusal: Answer): Promise<Answer> {
  call.log.warn('Identity token expired.');
  if (!call.token) return refusal;
  const { token, isRefused } = await renewedToken(call.user);
  if (signedInUser()?.signum !== call.user.signum) return refusal;
  if (token) return Object.assign(await send(call, token), { session: 'renewed' as const });
  if (!isRefused) return refusal;
  // A user reads of the failure now, and is asked to sign in when they try again.
  endSession(call);
  return Object.assign(refusal, { session: 'over' as const });
}

/**
 * The one way to the platform's services. It also answers when no answer comes: see `unavailableResponse`.
 *
 * If the user has to sign in for a question, it is sent again once they are back, and the screen that waits for the
 * answer goes on as if nothing had happened. A call that changes something at a service is never sent again by itself.
 */
export async function Request(options: RequestOptions): Promise<Answer> {
  const { url } = options;
  const session = getStore()?.getState().commonDataState;
  if (!session || session.isOfflineMode) return unavailableResponse(url);

  const call = callOf(options, session);
  const { askedBy, mayAsk, token, log } = call;
  if (!token && (mayAsk || askedBy === 'app')) {
    log.info(SIGN_IN_AGAIN);
    return afterSignIn(call, { ...unavailableResponse(url, 401, SIGN_IN_AGAIN), session: 'over' }, false);
  }

  const sent = await send(call, token);
  const first = mayAsk ? watchForHtml(sent, () => void askToSignIn(call)) : sent;
  if (isGatewayPage(first, url)) {
    log.warn('Netscaler session expired.');
    return afterSignIn(call, gatewayPage(first));
  }
  const answer = first.status === 401 ? await withNewToken(call, first) : first;
  if (answer.status !== 401 && isAuthenticatedResponse(answer)) {
    call.recurring.hasWorked();
    sessionIsBack();
  }
  return answer;
}
