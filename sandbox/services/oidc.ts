import { generateKeyPairSync, type JsonWebKey, randomBytes } from 'node:crypto';
import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response';
import { Hono } from 'hono';
import { html } from 'hono/html';
import { importJWK, jwtVerify } from 'jose';
import { base, Check, Prompt } from 'oidc-provider/lib/helpers/interaction_policy/index.js';
import { Provider } from 'oidc-provider/lib/provider.js';
import { atTheService } from '../accidents';
import { lasting } from '../control';
import { choice, yesOrNo } from '../fields';
import { findPerson, type Person, people } from '../people';
import type { Env } from '../service';
import { type World, worldPart } from '../world';
import { openSession } from './gateway';
import { OidcRecords } from './oidcRecords';
import { page } from './page';

export const ISSUER_PATH = '/directory/00000000-0000-4000-8000-000000000001/v2.0';
const CLIENT_ID = '00000000-0000-4000-8000-000000000002';
/** After the sign-in, a phone's debug build is opened by this address, and the app in a browser by its own. */
const PHONE_REDIRECT = 'com.tolvane.vesk.vantor.debug://oauth/redirect';
const DAY = 24 * 60 * 60;

interface Directory {
  readonly signingKey: JsonWebKey;
  readonly cookieKey: string;
  isSignedInOnce: boolean;
  /** Where it is out of order. */
  fault?: 'page' | 'tokens';
}

const directory = worldPart<Directory>('directory', () => ({
  signingKey: generateKeyPairSync('ec', { namedCurve: 'P-256' }).privateKey.export({ format: 'jwk' }),
  cookieKey: randomBytes(32).toString('hex'),
  isSignedInOnce: false,
}));

const OUT_OF_ORDER = { error: 'temporarily_unavailable', error_description: 'Come back later' };

function policyFor(world: World) {
  const policy = base();
  // Do not ask users whether the app may know who they are: it is the maker's own.
  policy.remove('consent');
  policy.add(new Prompt({ name: 'select_account', requestable: true }), 0);
  policy
    .get('login')
    ?.checks.add(
      new Check('choice', 'Choose who signs in', ({ oidc }) =>
        oidc.result?.login || world.read(directory).isSignedInOnce ? Check.NO_NEED_TO_PROMPT : Check.REQUEST_PROMPT,
      ),
    );
  return policy;
}

function createProvider(world: World, address: string): Provider {
  const { signingKey, cookieKey } = world.read(directory);
  const provider = new Provider(address + ISSUER_PATH, {
    adapter: (kind) => new OidcRecords(world, kind),
    clients: [
      {
        client_id: CLIENT_ID,
        application_type: 'native',
        token_endpoint_auth_method: 'none',
        id_token_signed_response_alg: 'ES256',
        grant_types: ['authorization_code', 'refresh_token'],
        redirect_uris: [PHONE_REDIRECT, `${address}/oauth/redirect`],
      },
    ],
    jwks: { keys: [{ ...signingKey, alg: 'ES256', use: 'sig' } as never] },
    cookies: { keys: [cookieKey] },
    scopes: ['openid', 'profile', 'offline_access', `${CLIENT_ID}/.default`],
    claims: { openid: ['sub'], profile: ['name', 'preferred_username', 'email'] },
    conformIdTokenClaims: false,
    features: { devInteractions: { enabled: false } },
    ttl: {
      AccessToken: DAY,
      IdToken: DAY,
      Grant: 14 * DAY,
      Interaction: DAY,
      Session: 14 * DAY,
      RefreshToken: 14 * DAY,
    },
    interactions: { policy: policyFor(world), url: (_, { uid }) => `${ISSUER_PATH}/choose/${uid}` },
    clientBasedCORS: (_, origin) => origin === address,
    renderError: (context, { error_description: text }) => {
      context.type = 'html';
      context.body = String(page('Sign in', html`<h1>That did not work</h1><p>${text}</p>`));
    },
    findAccount: (_, signum) => {
      const person = findPerson(world, signum);
      return person && { accountId: person.signum, claims: () => claimsOf(person) };
    },
    loadExistingGrant: async ({ oidc }) => {
      const grant = new oidc.provider.Grant({ clientId: CLIENT_ID, accountId: oidc.session?.accountId });
      grant.addOIDCScope(`openid profile offline_access ${CLIENT_ID}/.default`);
      await grant.save();
      return grant;
    },
  });
  provider.use(async (call, next) => {
    await next();
    // Some providers send this number as a text.
    if (call.oidc?.route === 'token' && call.body.expires_in) call.body.expires_in = String(call.body.expires_in);
  });
  provider.on('server_error', (_, error) => console.error('The identity provider failed:', error));
  return provider;
}

const claimsOf = ({ signum, firstName, lastName, email }: Person) => ({
  sub: signum,
  name: `${firstName} ${lastName}`,
  preferred_username: email,
  email,
});

const choicePage = (all: readonly Person[]) =>
  page(
    'Sign in',
    html`<h1>Sign in</h1>
      <p>Choose who you are today.</p>
      <form method="post">
        ${all.map(
          ({ signum, role, email }) =>
            html`<button name="signum" value="${signum}">${role}<small>${email}</small></button>`,
        )}
        <button class="plain" name="cancel" value="true">Cancel</button>
      </form>`,
  );

/** A real identity provider. On its page a click replaces the password. */
export function identityProvider(world: World, address: string) {
  let current: { readonly keys: Directory; readonly provider: Provider } | undefined;
  // Each new world has new keys, and so needs a new provider.
  const provider = () => {
    const keys = world.read(directory);
    if (current?.keys !== keys) current = { keys, provider: createProvider(world, address) };
    return current.provider;
  };

  return new Hono<Env>()
    .post('/token', (call, next) =>
      world.read(directory).fault === 'tokens' ? Promise.resolve(call.json(OUT_OF_ORDER, 503)) : next(),
    )
    .get('/choose/:uid', (call) => call.html(choicePage(world.read(people))))
    .post('/choose/:uid', async (call) => {
      const { signum } = await call.req.parseBody();
      const person = typeof signum === 'string' ? findPerson(world, signum) : undefined;
      const chosen = person
        ? { login: { accountId: person.signum }, select_account: {} }
        : { error: 'access_denied', error_description: 'The sign-in was cancelled' };
      const result = world.read(directory).fault === 'page' ? OUT_OF_ORDER : chosen;
      const { incoming, outgoing } = call.env;
      await provider().interactionFinished(incoming, outgoing, result, { mergeWithLastSubmission: false });
      return RESPONSE_ALREADY_SENT;
    })
    .all('*', async (call) => {
      const { incoming, outgoing } = call.env;
      // The provider compares these two addresses to find the path that it is served under.
      Object.assign(incoming, { originalUrl: incoming.url, url: incoming.url?.slice(ISSUER_PATH.length) });
      await provider().callback()(incoming, outgoing);
      return RESPONSE_ALREADY_SENT;
    });
}

/** Opens a gateway session for the user whom the identity provider's token names. */
export const cookieExchange = (world: World, address: string) =>
  new Hono<Env>().get('/openid/cookies', atTheService(world), async (call) => {
    const [, token = ''] = /^Bearer (.+)$/.exec(call.req.header('Authorization') ?? '') ?? [];
    const { d: _, ...publicKey } = world.read(directory).signingKey;
    const claims = await importJWK(publicKey as never, 'ES256')
      .then((key) => jwtVerify(token, key, { issuer: address + ISSUER_PATH, audience: CLIENT_ID }))
      .catch(() => undefined);
    const person = claims && findPerson(world, claims.payload.sub ?? '');
    if (!person) return call.text('The identity token is not valid', 401);
    openSession(call, world, person);
    return call.text('Signed in');
  });

export const directoryControls = (world: World) => ({
  breakIdentityProvider: lasting(
    'The identity provider is out of order.',
    [
      choice<Directory['fault']>('When', {
        'it gives out keys': 'tokens',
        'a user signs in': 'page',
        never: undefined,
      }),
    ],
    (fault) => {
      world.change(directory, (all) => {
        all.fault = fault;
      });
    },
  ),
  setSingleSignOn: lasting(
    'The sign-in page remembers who signed in, or asks each time, as from the start.',
    [yesOrNo('It remembers')],
    (isOn) => {
      world.change(directory, (all) => {
        all.isSignedInOnce = isOn;
      });
    },
  ),
});
