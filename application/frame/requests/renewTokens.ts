import { config } from '../../../base/config';
import { InfrastructureModules } from '../../../base/holders/InfrastructureModules';
import { getStore } from '../../../base/holders/storeHolder';
import type { LoggedUser } from '../../../base/session';
import { httpFetch } from '../../../device/http';
import { deadlineOfSignIn } from './deadlines';
import { buildQueryString } from './httpTexts';

interface TokenAnswer {
  readonly access_token?: string;
  readonly refresh_token?: string;
}

async function askForTokens(refreshToken: string): Promise<TokenAnswer | undefined> {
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
    const tokens: TokenAnswer | null = answer.ok ? await answer.json() : null;
    return tokens?.access_token ? tokens : undefined;
  } catch {
    return undefined;
  }
}

async function renew(refreshToken: string): Promise<string | undefined> {
  const tokens = await askForTokens(refreshToken);
  const store = getStore();
  // After a sign-out, or another user's sign-in, the held tokens are no longer this call's to change.
  if (store?.getState().commonDataState.loggedUser.identityRefreshToken === refreshToken) {
    const action = tokens
      ? InfrastructureModules.Request.setAuthToken(tokens.access_token, tokens.refresh_token)
      : InfrastructureModules.Request.setAuthToken('', '');
    if (action) await store.dispatch(action);
  }
  return tokens?.access_token;
}

let last: { readonly expired: string; readonly renewed: Promise<string | undefined> } | undefined;

/**
 * A fresh identity token in place of a user's expired one, or nothing when they must sign in again.
 * The identity service may take each refresh token once, so calls that expire together share one renewal.
 */
export function renewedToken({ identityToken, identityRefreshToken }: LoggedUser): Promise<string | undefined> {
  if (last?.expired !== identityToken) last = { expired: identityToken, renewed: renew(identityRefreshToken) };
  return last.renewed;
}
