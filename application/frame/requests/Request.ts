import { config } from '../../../base/config';
import { getStore } from '../../../base/holders/storeHolder';
import { recurringLog } from '../../../base/log/recurringLog';
import { parseJson } from '../../../device/http';
import { signedInUser, speaksFor } from '../session/signedInUser';
import { type Answer, unavailableResponse } from './answer';
import { isAuthenticatedResponse } from './authenticated';
import { authorizedParams, type RequestParams } from './authorization';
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

/** Each platform writes some signs of an address in its own way, such as "%27" for an apostrophe. */
function withoutEscapes(address: string): string {
  try {
    return decodeURIComponent(new URL(address).href);
  } catch {
    return address;
  }
}

/** Without a session the call is redirected to the gateway, or the gateway's page comes in place of the answer. */
function isGatewayPage(answer: Answer, url: string): boolean {
  const { NETSCALER_URL, VANTOR_URL } = config.netScaler;
  if (withoutEscapes(answer.url) !== withoutEscapes(url)) return !answer.url || answer.url.startsWith(NETSCALER_URL);
  const isPage = answer.status === 200 && answer.headers?.get('Content-Type')?.startsWith('text/html');
  return Boolean(isPage) && url.startsWith(VANTOR_URL) && !isAuthenticatedResponse(answer);
}

const gatewayPage = ({ url, statusText, headers }: Answer): Answer => {
  const text = async () => 'Override: Netscaler authorization page (HTML)';
  const page: Answer = {
    url,
    status: 401,
    statusText,
    ok: false,
    headers,
    session: 'over',
    text,
    json: async () => JSON.parse(await text()),
    clone: () => page,
  };
  return page;
};

/** If a page comes where the caller expects JSON, the session may have expired, too. */
function watchForHtml(answer: Answer, onHtml: () => void): Answer {
  const isMadeUp = !answer.headers;
  if (isMadeUp) return answer;
  const text = answer.text.bind(answer);
  const clone = answer.clone.bind(answer);
  return Object.assign(answer, {
    json: async () => {
      const body = await text();
      try {
        return parseJson(body);
      } catch (error) {
        if (body.trimStart().startsWith('<')) onHtml();
        throw error;
      }
    },
    clone: () => watchForHtml(clone(), onHtml),
  });
}

const heldToken = () => signedInUser()?.identityToken;

/**
 * The one way to the platform's services. It also answers when no answer comes: see `unavailableResponse`.
 *
 * If the user has to sign in for a question, it is sent again once they are back, and the screen that waits for the
 * answer goes on as if nothing had happened. A call that changes something at a service is never sent again by itself.
 */
export async function Request(options: RequestOptions): Promise<Answer> {
  const {
    url,
    askedBy = 'user',
    requestParams,
    authorizationHeader = config.VANTOR_AUTHORIZATION_HEADER,
    redirectTo,
    goBackAction,
    isQuestion = (requestParams?.method ?? 'GET') === 'GET',
    logRequest = false,
  } = options;
  const session = getStore()?.getState().commonDataState;
  if (!session || session.isOfflineMode) return unavailableResponse(url);

  const { loggedUser, routeState } = session;
  const begun = performance.now();
  const recurring = recurringLog(logger, url);
  const log = askedBy === 'app' ? recurring : logger;
  const mayAsk = askedBy === 'user' && routeState.routeName !== 'Login';
  const userId = loggedUser.signum.toUpperCase();
  // Somebody else may be signing in. Until that is done, the screens are still those of the last user.
  const isTokenOfAnother = mayAsk && userId !== '' && !speaksFor(userId);
  const identityToken = isTokenOfAnother ? '' : loggedUser.identityToken;
  const signInAgain = async (check?: boolean) => {
    if (mayAsk) await requestLogin(redirectTo, goBackAction, check, begun);
    else if (askedBy === 'app') offerLogin();
  };
  const orAgain = async (answer: Answer): Promise<Answer> => {
    if (!isQuestion || !mayAsk || redirectTo || goBackAction) return answer;
    await signInSettled();
    const hasNewSession = speaksFor(userId) && heldToken() !== identityToken;
    return hasNewSession && heldToken() ? Request(options) : answer;
  };
  if ((mayAsk || askedBy === 'app') && !identityToken) {
    log.info(SIGN_IN_AGAIN);
    sessionIsOver();
    await signInAgain(false);
    return orAgain({ ...unavailableResponse(url, 401, SIGN_IN_AGAIN), session: 'over' });
  }

  const send = (token: string) =>
    doActualRequest(url, authorizedParams(requestParams, authorizationHeader, token), logRequest, log);
  const sent = await send(identityToken);
  const answer = mayAsk ? watchForHtml(sent, () => void signInAgain()) : sent;

  if (isGatewayPage(answer, url)) {
    log.warn('Netscaler session expired.');
    sessionIsOver();
    await signInAgain();
    return orAgain(gatewayPage(answer));
  }
  if (answer.status !== 401) {
    if (isAuthenticatedResponse(answer)) {
      recurring.hasWorked();
      sessionIsBack();
    }
    return answer;
  }
  log.warn('Identity token expired.');
  if (!identityToken) return answer;
  const { token, isRefused } = await renewedToken(loggedUser);
  if (signedInUser()?.signum !== loggedUser.signum) return answer;
  if (token) {
    return Object.assign(await send(token), { session: 'renewed' as const });
  }
  if (!isRefused) return answer;
  sessionIsOver();
  // A user reads of the failure now, and is asked to sign in when they try again.
  if (askedBy === 'app') offerLogin();
  return Object.assign(answer, { session: 'over' as const });
}
