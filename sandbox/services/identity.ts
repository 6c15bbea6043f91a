import { randomBytes } from 'node:crypto';
import type { MiddlewareHandler } from 'hono';
import { jwtVerify, SignJWT } from 'jose';
import { lasting, once } from '../control';
import { number, yesOrNo } from '../fields';
import { findPerson, type Person, people, USER_OR_ALL } from '../people';
import type { Env, Service } from '../service';
import { type World, worldPart } from '../world';

const BEARER_HEADER = 'KELT_Authorization';
const CLIENT_ID = 'sandbox-apps-vantor-mobile';
const HOUR = 60 * 60;

interface Tokens {
  readonly secret: string;
  lifeSeconds: number;
  isRefreshedOnce: boolean;
  isWithoutRefresh?: boolean;
  /** When this number grows, all earlier access tokens of that person expire at once. */
  readonly series: Record<string, number>;
  readonly refresh: Record<string, string>;
}

const tokens = worldPart<Tokens>('tokens', () => ({
  secret: randomBytes(32).toString('hex'),
  lifeSeconds: HOUR,
  isRefreshedOnce: true,
  series: {},
  refresh: {},
}));

const failingRefreshes = worldPart('failingRefreshes', () => ({ count: 0 }), { kept: false });

const keyOf = (world: World) => Buffer.from(world.read(tokens).secret, 'hex');
const seriesOf = (world: World, signum: string) => world.read(tokens).series[signum] ?? 0;

/** Signs a token for one service. Others do not accept it. */
export const signToken = (world: World, audience: string, claims: Record<string, unknown>, lifeSeconds: number) =>
  new SignJWT(claims)
    .setProtectedHeader({ alg: 'HS256', typ: 'JWT' })
    .setAudience(audience)
    .setIssuedAt()
    .setJti(randomBytes(8).toString('hex'))
    .setExpirationTime(Math.floor(Date.now() / 1000) + lifeSeconds)
    .sign(keyOf(world));

export async function readToken(world: World, audience: string, token: string) {
  try {
    return (await jwtVerify(token, keyOf(world), { audience })).payload;
  } catch {
    return undefined;
  }
}

const newRefreshToken = () => randomBytes(32).toString('base64url');

async function issue(world: World, { signum, email, groups, userType }: Person, refreshToken = newRefreshToken()) {
  const { lifeSeconds, isWithoutRefresh } = world.read(tokens);
  world.change(tokens, ({ refresh }) => {
    refresh[refreshToken] = signum;
  });
  const claims = { signum, email, memberOf: groups.join(';'), userOrigin: userType, series: seriesOf(world, signum) };
  return {
    access_token: await signToken(world, 'platform', claims, lifeSeconds),
    refresh_token: isWithoutRefresh ? undefined : refreshToken,
    token_type: 'Bearer',
    expires_in: lifeSeconds,
  };
}

/** The user of a refresh token. Each token works only once, so that a stolen or repeated one is noticed. */
function redeem(world: World, refreshToken: string): Person | undefined {
  const { refresh, isRefreshedOnce } = world.read(tokens);
  const signum = Object.hasOwn(refresh, refreshToken) ? refresh[refreshToken] : undefined;
  if (!signum) return undefined;
  if (isRefreshedOnce) world.change(tokens, (all) => delete all.refresh[refreshToken]);
  return findPerson(world, signum);
}

export const identity: Service = ({ cookieOnly }, world) => {
  cookieOnly.post('/identity/connect/token', async (call) => {
    const form = await call.req.parseBody();
    if (form.client_id !== CLIENT_ID) return call.json({ error: 'invalid_client' }, 400);
    if (form.grant_type === 'netscaler') return call.json(await issue(world, call.get('user')));
    if (form.grant_type !== 'refresh_token') return call.json({ error: 'unsupported_grant_type' }, 400);

    const isFailing = world.read(failingRefreshes).count > 0;
    if (isFailing) world.change(failingRefreshes, (all) => all.count--);
    const refreshToken = String(form.refresh_token);
    const person = isFailing ? undefined : redeem(world, refreshToken);
    if (!person) return call.json({ error: 'invalid_grant' }, 400);
    return call.json(await issue(world, person, world.read(tokens).isRefreshedOnce ? undefined : refreshToken));
  });
};

/** Answers 401 without a valid bearer token. Otherwise the person in the token is the user of the request. */
export const bearerGuard =
  (world: World): MiddlewareHandler<Env> =>
  async (call, next) => {
    const [, token = ''] = /^Bearer (.+)$/.exec(call.req.header(BEARER_HEADER) ?? '') ?? [];
    const claims = await readToken(world, 'platform', token);
    const person = typeof claims?.signum === 'string' ? findPerson(world, claims.signum) : undefined;
    if (!person || claims?.series !== seriesOf(world, person.signum)) {
      return call.text('The token is missing or has expired', 401);
    }
    call.set('user', person);
    return next();
  };

export const identityControls = (world: World) => ({
  expireTokens: once('The tokens given out so far expire; the app can renew them.', [USER_OR_ALL], (signum?) => {
    const concerned = signum ? [signum] : world.read(people).map((person) => person.signum);
    world.change(tokens, ({ series }) => {
      for (const one of concerned) series[one] = (series[one] ?? 0) + 1;
    });
  }),
  failRefreshes: once('Tokens cannot be renewed the next time.', [number('How many times', 1)], (times = 1) => {
    world.change(failingRefreshes, (all) => {
      all.count = times;
    });
  }),
  setTokenLife: lasting('New tokens are good for this long.', [number('Seconds', HOUR)], (seconds) => {
    world.change(tokens, (all) => {
      all.lifeSeconds = seconds;
    });
  }),
  giveRefreshTokens: lasting(
    'New sign-ins bring a refresh token, as from the start, or none.',
    [yesOrNo('They bring one')],
    (isGiven) => {
      world.change(tokens, (all) => {
        all.isWithoutRefresh = !isGiven;
      });
    },
  ),
  setRefreshOnce: lasting(
    'A refresh token works once, as from the start, or again and again.',
    [yesOrNo('Once')],
    (isOnce) => {
      world.change(tokens, (all) => {
        all.isRefreshedOnce = isOnce;
      });
    },
  ),
});
