import { AuthRequest, exchangeCodeAsync, fetchDiscoveryAsync } from 'expo-auth-session';
import { inTime, NETWORK_REQUEST_FAILED } from '../http';
import type { AuthorizationRequest, AuthorizationState } from './contract';

/** Shows a page of the provider. Answers the address to which it sends the user back, or nothing if they give up. */
type ShowPage = (url: string) => Promise<string | undefined>;

/** The app itself asks the provider two questions. Each may take so long. */
const PATIENCE = 30_000;

const CANCELLED = 'The sign-in was cancelled';

/**
 * If nothing was reached, a browser throws a TypeError and a phone "fetch failed: …". A SyntaxError means that somebody
 * else has answered with a page.
 */
async function reached<Answer>(asked: Promise<Answer>): Promise<Answer> {
  try {
    return await inTime(asked, Date.now() + PATIENCE);
  } catch (error) {
    const isUnreached =
      error instanceof TypeError || error instanceof SyntaxError || /^fetch failed/.test((error as Error).message);
    throw isUnreached ? new TypeError(NETWORK_REQUEST_FAILED, { cause: error }) : error;
  }
}

export async function runCodeFlow(request: AuthorizationRequest, showPage: ShowPage): Promise<AuthorizationState> {
  const { issuer, clientId, redirectUrl: redirectUri, scopes, prompt } = request;
  const provider = await reached(fetchDiscoveryAsync(issuer));
  const question = new AuthRequest({
    clientId,
    redirectUri,
    scopes: [...scopes],
    extraParams: prompt && { prompt },
  });
  const address = await showPage(await question.makeAuthUrlAsync(provider));
  if (!address) throw new Error(CANCELLED);

  const answer = question.parseReturnUrl(address);
  if (answer.type !== 'success') {
    const { code, message } = (answer.type === 'error' && answer.error) || { code: '', message: answer.type };
    throw new Error(code === 'access_denied' ? CANCELLED : message);
  }
  const { code = '' } = answer.params;
  const extraParams = { code_verifier: question.codeVerifier ?? '' };
  const tokens = await reached(exchangeCodeAsync({ clientId, code, redirectUri, extraParams }, provider));
  if (!tokens.idToken) throw new Error('The identity provider sent no id token');
  const { idToken, accessToken, refreshToken, issuedAt, expiresIn } = tokens;
  return {
    idToken,
    accessToken,
    refreshToken,
    accessTokenExpirationDate: expiresIn ? new Date((issuedAt + expiresIn) * 1000).toISOString() : undefined,
    scopes,
  };
}
