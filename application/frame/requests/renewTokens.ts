import { config } from '../../../base/config';
import { InfrastructureModules } from '../../../base/holders/InfrastructureModules';
import { getStore } from '../../../base/holders/storeHolder';
import type { LoggedUser } from '../../../base/session';
import { httpFetch } from '../../../device/http';
import { deadlineOfSignIn } from './deadlines';
import { buildQueryString } from './httpTexts';
import { isPage } from './markup';

interface TokenAnswer {
  readonly access_token?: string;
  readonly refresh_token?: string;
}

/** With neither a token nor a refusal the session goes on, and the next call tries again. */
interface Renewal {
  readonly token?: string;
  readonly refreshToken?: string;
  /** The identity service itself has ended the session. */
  readonly isRefused?: boolean;
}

async function askForTokens(refreshToken: string): Promise<Renewal> {
  const { URL, CLIENT_ID, CLIENT_SECRET } = config.identityService;
  try {
    const answer = await httpFetch(`${URL}/connect/token`, {
      method: 'POST',
      deadline: deadlineOfSignIn(),
      credentials: 'include',
      headers: { 'Content-Type': 'application/x-www-form-urlencoded;charset=UTF-8' },
      body: buildQueryString({
        grant_type: 'refresh_token',
        client_id: CLIENT_ID,
        client_secret: CLIENT_SECRET,
        refresh_token: refreshToken,
      }),
    });
    const body = await answer.text();
    // If a page came, it was not from the identity service, and says nothing of the session.
    if (answer.status === 400 || answer.status === 401) return { isRefused: !isPage(body) };
    const tokens: TokenAnswer | null = answer.ok ? JSON.parse(body) : null;
    return { token: tokens?.access_token, refreshToken: tokens?.refresh_token };
  } catch {
    return {};
  }
}

const isUndecided = ({ token, isRefused }: Renewal) => !token && !isRefused;

async function renew({ identityToken, identityRefreshToken }: LoggedUser): Promise<Renewal> {
  // Some identity services give no refresh token. The session then ends with its first token.
  const renewal = identityRefreshToken ? await askForTokens(identityRefreshToken) : { isRefused: true };
  if (isUndecided(renewal)) return renewal;
  const store = getStore();
  // If the user has signed out, or another one has signed in, this call must not touch the tokens.
  if (store?.getState().commonDataState.loggedUser.identityToken === identityToken) {
    const { token = '', refreshToken: next = '' } = renewal;
    const action = InfrastructureModules.Request.setAuthToken(token, next);
    if (action) await store.dispatch(action);
  }
  return renewal;
}

let last: { readonly expired: string; readonly renewal: Promise<Renewal> } | undefined;

/**
 * Gets a new identity token for a user whose token has expired. The identity service may accept each refresh token only
 * once, so calls whose token expires together share one renewal.
 */
export function renewedToken(user: LoggedUser): Promise<Renewal> {
  const { identityToken } = user;
  if (last?.expired === identityToken) return last.renewal;
  const own = { expired: identityToken, renewal: renew(user) };
  last = own;
  void own.renewal.then((renewal) => {
    if (isUndecided(renewal) && last === own) last = undefined;
  });
  return own.renewal;
}
