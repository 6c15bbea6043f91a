import { AuthRequest, type DiscoveryDocument, exchangeCodeAsync, fetchDiscoveryAsync } from 'expo-auth-session';
import { inTime, unreached } from '../http';
import type { AuthorizationRequest, AuthorizationState } from './contract';

/** Proves that the provider's answer belongs to a question of this app. Both are secret until then. */
export interface Proof {
  readonly state: string;
  readonly codeVerifier: string;
}

/** Shows a page of the provider. Answers the address to which it sends the user back, or nothing if they give up. */
type ShowPage = (url: string, proof: Proof) => Promise<string | undefined>;

/** The app itself asks the provider two questions. Each may take so long. */
const PATIENCE = 30_000;

const CANCELLED = 'The sign-in was cancelled';

/** The provider says so itself when it is out of order, on its way back to the app or in place of the tokens. */
const OUT_OF_ORDER = ['server_error', 'temporarily_unavailable'];

/**
 * If nothing was reached, a browser throws a TypeError and a phone "fetch failed: …". A SyntaxError means that somebody
 * else has answered with a page.
 */
async function reached<Answer>(asked: Promise<Answer>): Promise<Answer> {
  try {
    return await inTime(asked, Date.now() + PATIENCE);
  } catch (error) {
    const { code = '', message } = error as Error & { readonly code?: string };
    const isUnreached =
      error instanceof TypeError ||
      error instanceof SyntaxError ||
      /^fetch failed/.test(message) ||
      OUT_OF_ORDER.includes(code);
    throw isUnreached ? unreached(error) : error;
  }
}

const providerOf = ({ issuer }: AuthorizationRequest) => reached(fetchDiscoveryAsync(issuer));

const questionOf = ({ clientId, redirectUrl, scopes, prompt }: AuthorizationRequest, state?: string) =>
  new AuthRequest({
    clientId,
    redirectUri: redirectUrl,
    scopes: [...scopes],
    state,
    extraParams: prompt && { prompt },
  });

async function exchange(question: AuthRequest, address: string, provider: DiscoveryDocument) {
  const answer = question.parseReturnUrl(address);
  if (answer.type !== 'success') {
    const { code, message } = (answer.type === 'error' && answer.error) || { code: '', message: answer.type };
    if (OUT_OF_ORDER.includes(code)) throw unreached(message);
    throw new Error(code === 'access_denied' ? CANCELLED : message);
  }
  const { clientId, redirectUri, codeVerifier = '', scopes = [] } = question;
  const { code = '' } = answer.params;
  const extraParams = { code_verifier: codeVerifier };
  const tokens = await reached(exchangeCodeAsync({ clientId, code, redirectUri, extraParams }, provider));
  if (!tokens.idToken) throw new Error('The identity provider sent no id token');
  const { idToken, accessToken, refreshToken, issuedAt, expiresIn } = tokens;
  return {
    idToken,
    accessToken,
    refreshToken,
    // Some providers send this number as a text.
    accessTokenExpirationDate: expiresIn ? new Date((issuedAt + Number(expiresIn)) * 1000).toISOString() : undefined,
    scopes,
  };
}

export async function runCodeFlow(request: AuthorizationRequest, showPage: ShowPage): Promise<AuthorizationState> {
  const provider = await providerOf(request);
  const question = questionOf(request);
  const url = await question.makeAuthUrlAsync(provider);
  const address = await showPage(url, { state: question.state, codeVerifier: question.codeVerifier ?? '' });
  if (!address) throw new Error(CANCELLED);
  return exchange(question, address, provider);
}

/** Ends a flow whose page has outlived the app that asked. */
export async function endCodeFlow(
  request: AuthorizationRequest,
  address: string,
  { state, codeVerifier }: Proof,
): Promise<AuthorizationState> {
  const question = questionOf(request, state);
  question.codeVerifier = codeVerifier;
  return exchange(question, address, await providerOf(request));
}
