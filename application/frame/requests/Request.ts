import { config } from '../../../base/config';
import { getStore } from '../../../base/holders/storeHolder';
import type { LoggedUser } from '../../../base/session';
import { type Answer, unavailableResponse } from './answer';
import { authorizedParams, type RequestParams } from './authorization';
import { renewedToken } from './renewTokens';
import { requestLogin } from './requestLogin';
import { doActualRequest, logger } from './send';

export type { Answer } from './answer';
export { unavailableResponse } from './answer';
export { addAuthorizationHeaders, type RequestParams } from './authorization';

export interface RequestOptions {
  readonly url: string;
  readonly requestParams?: RequestParams;
  readonly authorizationHeader?: string;
  /** Where a sign-in that this call makes necessary leads; back to the screen when not given. */
  readonly redirectTo?: string;
  /** Run after that sign-in. */
  readonly goBackAction?: () => unknown;
  readonly logRequest?: boolean;
  /** Whether an expired session makes the app ask the user to sign in again. */
  readonly handleExpiredSession?: boolean;
}

const SIGN_IN_AGAIN = 'Identity tokens not present. User must log in again.';

const isGatewayPage = (answer: Answer, url: string) =>
  !answer.url || (answer.url !== url && answer.url.startsWith(config.netScaler.NETSCALER_URL));

const gatewayPage = ({ url, statusText, headers }: Answer): Answer => {
  const text = async () => 'Override: Netscaler authorization page (HTML)';
  const page: Answer = {
    url,
    status: 401,
    statusText,
    ok: false,
    headers,
    text,
    json: async () => JSON.parse(await text()),
    clone: () => page,
  };
  return page;
};

/** An expired session may also show as a page where the caller expects JSON. */
function watchForHtml(answer: Answer, onHtml: () => void): Answer {
  const isMadeUp = !answer.headers;
  if (isMadeUp) return answer;
  const text = answer.text.bind(answer);
  const clone = answer.clone.bind(answer);
  return Object.assign(answer, {
    json: async () => {
      const body = await text();
      try {
        return JSON.parse(body);
      } catch (error) {
        if (body.trimStart().startsWith('<')) onHtml();
        throw error;
      }
    },
    clone: () => watchForHtml(clone(), onHtml),
  });
}

const isStillSignedIn = ({ signum }: LoggedUser) => getStore()?.getState().commonDataState.loggedUser.signum === signum;

/** The one way to the platform's services. Answers also when no answer comes: see `unavailableResponse`. */
export async function Request(options: RequestOptions): Promise<Answer> {
  const {
    url,
    requestParams,
    authorizationHeader = config.VANTOR_AUTHORIZATION_HEADER,
    redirectTo,
    goBackAction,
    logRequest = false,
    handleExpiredSession = true,
  } = options;
  const session = getStore()?.getState().commonDataState;
  if (!session || session.isOfflineMode) return unavailableResponse(url);

  const { loggedUser, routeState } = session;
  const { identityToken, identityRefreshToken } = loggedUser;
  const mayAskToSignIn = handleExpiredSession && routeState.routeName !== 'Login';
  if (mayAskToSignIn && !(identityToken && identityRefreshToken)) {
    logger.info(SIGN_IN_AGAIN);
    await requestLogin(redirectTo, goBackAction, false);
    return unavailableResponse(url, 401, SIGN_IN_AGAIN);
  }

  const params = authorizedParams(requestParams, authorizationHeader, identityToken);
  const sent = await doActualRequest(url, params, logRequest);
  const answer = mayAskToSignIn ? watchForHtml(sent, () => void requestLogin(redirectTo, goBackAction)) : sent;

  if (isGatewayPage(answer, url)) {
    logger.warn('Netscaler session expired.');
    if (mayAskToSignIn) await requestLogin(redirectTo, goBackAction);
    return gatewayPage(answer);
  }
  if (answer.status === 401) {
    logger.warn('Identity token expired.');
    const token = identityRefreshToken && (await renewedToken(loggedUser));
    if (!token || !isStillSignedIn(loggedUser)) return answer;
    return doActualRequest(url, authorizedParams(requestParams, authorizationHeader, token), logRequest);
  }
  return answer;
}
