import { createHash, randomBytes } from 'node:crypto';
import { createBrowserFetch } from './browserFetch';

const TENANT = '00000000-0000-4000-8000-000000000001';
const CLIENT = '00000000-0000-4000-8000-000000000002';
const IDENTITY_CLIENT = 'sandbox-apps-vantor-mobile';

const form = (fields: Record<string, string>) => ({ method: 'POST', body: new URLSearchParams(fields) });

/** Chooses something on the provider's page, as a user does in a browser. Answers the address that leads back. */
export async function choose(send: typeof fetch, question: string, choice: Record<string, string>): Promise<string> {
  const page = await send(question, { redirect: 'manual' });
  const choicePage = new URL(page.headers.get('Location') ?? '', question).href;
  return (await send(choicePage, form(choice))).headers.get('Location') ?? '';
}

/** Signs in at the identity provider by the code flow with PKCE, like any OpenID Connect client. */
export async function authorise(send: typeof fetch, address: string, choice: Record<string, string>) {
  const issuer = `${address}/directory/${TENANT}/v2.0`;
  const endpoints = await (await send(`${issuer}/.well-known/openid-configuration`)).json();
  const verifier = randomBytes(32).toString('base64url');
  const redirect = 'com.tolvane.vesk.vantor.debug://oauth/redirect';
  const question = new URLSearchParams({
    client_id: CLIENT,
    response_type: 'code',
    redirect_uri: redirect,
    scope: `openid profile ${CLIENT}/.default`,
    state: 'state',
    code_challenge: createHash('sha256').update(verifier).digest('base64url'),
    code_challenge_method: 'S256',
  });

  const back = await choose(send, `${endpoints.authorization_endpoint}?${question}`, choice);
  const answer = new URL(back).searchParams;
  const code = answer.get('code');
  if (!code) return { error: answer.get('error_description') };
  const exchange = { client_id: CLIENT, grant_type: 'authorization_code', code, redirect_uri: redirect };
  return (await send(endpoints.token_endpoint, form({ ...exchange, code_verifier: verifier }))).json();
}

export interface SignedIn {
  readonly fetch: typeof fetch;
  readonly accessToken: string;
  readonly refreshToken: string;
}

/** Signs a user in. `fetch` then sends the cookies, but the caller has to send the tokens. */
export async function signIn(address: string, signum: string, send = createBrowserFetch()): Promise<SignedIn> {
  const { id_token } = await authorise(send, address, { signum });
  await send(`${address}/platform/openid/cookies`, { headers: { Authorization: `Bearer ${id_token}` } });
  const question = form({ grant_type: 'netscaler', client_id: IDENTITY_CLIENT });
  const answer = await (await send(`${address}/platform/identity/connect/token`, question)).json();
  return { fetch: send, accessToken: answer.access_token, refreshToken: answer.refresh_token };
}
