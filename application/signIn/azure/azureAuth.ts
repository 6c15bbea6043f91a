import { config } from '../../../base/config';
import { Logger } from '../../../base/log/Logger';
import { type CookieTable, cookies } from '../../../device/cookies';
import { httpFetch } from '../../../device/http';
import { secureStore } from '../../../device/secureStore';
import { type AuthorizationState, authorize } from '../../../device/signIn';
import { isOutOfOrder } from '../../frame/requests/answer';
import { isAuthenticated } from '../../frame/requests/authenticated';
import { nearDeadline } from '../../frame/requests/deadlines';
import { isPage } from '../../frame/requests/markup';
import { questionAtSignIn } from '../signOut/signOutMark';
import {
  getStoredCredentialsForLogin,
  updateCredentialsWithPin,
  updateCredentialsWithUserName,
} from './storedCredentials';

const logger = new Logger('Azure');
const STATE_KEY = 'AZURE_AUTH_STATE';
export const SESSION_COOKIE = 'NSC_TMAS';

export type AuthenticationResult = (AuthorizationState & { readonly error: null }) | { readonly error: Error };

/** Asks the organisation's identity provider who the user is. Never rejects. */
export async function authenticateWithAzure(): Promise<AuthenticationResult> {
  const { AZURE_ISSUER, AZURE_CLIENT_ID, AZURE_REDIRECT_URI, AZURE_SCOPES } = config.AzureConfiguration;
  try {
    const state = await authorize({
      issuer: AZURE_ISSUER,
      clientId: AZURE_CLIENT_ID,
      redirectUrl: AZURE_REDIRECT_URI,
      scopes: AZURE_SCOPES,
      prompt: questionAtSignIn(),
    });
    // The sign-in goes on with this state even when it cannot be stored.
    await secureStore.set(STATE_KEY, JSON.stringify(state)).catch((error) => logger.warn(error));
    return { ...state, error: null };
  } catch (error) {
    await forgetState();
    return { error: error instanceof Error ? error : new Error(String(error)) };
  }
}

export async function getAuthStateFromStorage(): Promise<AuthorizationState | ''> {
  const stored = await secureStore.get(STATE_KEY);
  return stored ? JSON.parse(stored) : '';
}

export interface ExchangeFailure {
  readonly isError: true;
  readonly errorMessage: string;
  readonly data: null;
  /** Whether the gateway did not answer, or is out of order. */
  readonly isUnanswered: boolean;
}

const failure = (errorMessage: string, isUnanswered: boolean): ExchangeFailure => ({
  isError: true,
  errorMessage,
  data: null,
  isUnanswered,
});

export const isExchangeFailure = (result: CookieTable | ExchangeFailure): result is ExchangeFailure =>
  result.isError === true;

/** The cookies that the gateway has set. A browser hides them, so there the gateway says whether it has a session. */
async function receivedCookies(url: string): Promise<CookieTable | null> {
  if (!cookies.isReadable) return (await isAuthenticated()) ? { [SESSION_COOKIE]: { value: '' } } : null;
  const table = await cookies.get(url);
  return Object.keys(table).length ? table : null;
}

/** Exchanges the identity provider's token for a gateway session. Answers its cookies, or null when there are none. */
export async function exchangeIdTokenToCookies({
  idToken,
}: Pick<AuthorizationState, 'idToken'>): Promise<CookieTable | ExchangeFailure | null> {
  const { COOKIES_EXCHANGE_ENDPOINT } = config.AzureConfiguration;
  try {
    // The cookie of an earlier session, which may be somebody else's, would pass for that of the new one.
    await cookies.clearAll();
    const answer = await httpFetch(COOKIES_EXCHANGE_ENDPOINT, {
      headers: { Authorization: `Bearer ${idToken}`, 'Content-Type': 'application/x-www-form-urlencoded' },
      deadline: nearDeadline(),
    });
    const text = await answer.text();
    // While the gateway is being mended, a page stands in its place. That refuses nobody.
    if (!answer.ok) return failure(text, isPage(text) || isOutOfOrder(answer.status));
    const received = await receivedCookies(COOKIES_EXCHANGE_ENDPOINT);
    const hasSession = received !== null && Object.hasOwn(received, SESSION_COOKIE);
    return isPage(text) && !hasSession ? failure('A page came in place of the session', true) : received;
  } catch (error) {
    return failure(JSON.stringify((error as Error).message), true);
  }
}

/** Copies the session's cookies to other addresses. A browser decides by itself where it sends them. */
export async function copyCookies(fromUrl: string, toUrls: readonly string[], names: readonly string[]): Promise<void> {
  if (!cookies.isReadable) return;
  const table = await cookies.get(fromUrl);
  for (const name of names) {
    const cookie = table[name];
    if (!cookie) continue;
    for (const url of toUrls) {
      await cookies.set(url, name, cookie.value);
      logger.debug(`copy cookie from ${fromUrl} to ${url}, name: ${name}`, true);
    }
  }
}

const forgetState = (): Promise<void> => secureStore.remove(STATE_KEY).catch((error) => logger.warn(error));

/** Forgets what the identity provider gave. The session itself is the gateway's, and is ended there. */
export const logout = forgetState;

export const getSavedOfflineInfo = getStoredCredentialsForLogin;

async function withoutFailing(operation: string, saved: Promise<void>): Promise<void> {
  try {
    await saved;
  } catch (error) {
    logger.error(`${operation}: We have not error here! ${Logger.formatErrorLog(error)}`);
  }
}

export const saveOfflineSignum = (username: string): Promise<void> =>
  withoutFailing('saveOfflineSignum', updateCredentialsWithUserName(username));
export const saveOfflinePin = (pin: string): Promise<void> =>
  withoutFailing('saveOfflinePin', updateCredentialsWithPin(pin));
