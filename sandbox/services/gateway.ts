import { randomBytes } from 'node:crypto';
import { type Context, Hono, type MiddlewareHandler } from 'hono';
import { deleteCookie, getCookie, setCookie } from 'hono/cookie';
import { html } from 'hono/html';
import { once } from '../control';
import { findPerson, type Person, USER_OR_ALL } from '../people';
import type { Env, Service } from '../service';
import { type World, worldPart } from '../world';
import { vouchFor } from './companion/saml';
import { page } from './page';

/** This header is on every answer that a signed-in user gets from the platform itself. */
const AUTHENTICATED = 'vantor-authenticated';
const COOKIE = 'NSC_TMAS';
const IDLE_SECONDS = 24 * 60 * 60;
/** The cookie must last longer than the session, which is renewed while it is in use. */
const COOKIE_SECONDS = 30 * IDLE_SECONDS;
const MINUTE = 60_000;
/** The password for the gateway's form. The identity provider asks for none. */
const FORM_PASSWORD = 'sandbox';

interface Session {
  readonly signum: string;
  lastUsed: number;
}

const sessions = worldPart<Record<string, Session>>('gatewaySessions', () => ({}));

const isLive = ({ lastUsed }: Session) => Date.now() - lastUsed < IDLE_SECONDS * 1000;

export function openSession(call: Context, world: World, { signum }: Person): void {
  const id = randomBytes(24).toString('hex');
  world.change(sessions, (all) => {
    for (const [old, session] of Object.entries(all)) if (!isLive(session)) delete all[old];
    all[id] = { signum, lastUsed: Date.now() };
  });
  // The page must be able to read it: the app checks for this cookie, and a browser shows it no others.
  setCookie(call, COOKIE, id, { path: '/', sameSite: 'Lax', maxAge: COOKIE_SECONDS });
}

function personOf(call: Context, world: World): Person | undefined {
  const id = getCookie(call, COOKIE) ?? '';
  const all = world.read(sessions);
  const session = Object.hasOwn(all, id) ? all[id] : undefined;
  if (!session || !isLive(session)) return undefined;
  if (Date.now() - session.lastUsed > MINUTE) {
    world.change(sessions, () => {
      session.lastUsed = Date.now();
    });
  }
  return findPerson(world, session.signum);
}

const logOff = (world: World) => (call: Context) => {
  const id = getCookie(call, COOKIE);
  if (id) world.change(sessions, (all) => delete all[id]);
  deleteCookie(call, COOKIE, { path: '/' });
  return call.text('Logged off');
};

const strangersPage = (call: Context) =>
  call.html(
    page(
      'Access gateway',
      html`<h1>You are not signed in</h1>
        <p>This address belongs to signed-in users of the app. Your session is missing or has ended.</p>
        <a class="button" href="/">Open the app</a>`,
    ),
  );

/**
 * Lets only users with a session through to the platform. Everybody else gets the gateway's own page: at the address that
 * they have asked, or at its own.
 */
export const guard =
  (world: World): MiddlewareHandler<Env> =>
  async (call, next) => {
    const person = personOf(call, world);
    if (!person) return call.req.method === 'GET' ? strangersPage(call) : call.redirect('/gateway/login');
    call.set('user', person);
    await next();
    call.res.headers.set(AUTHENTICATED, 'true');
  };

const loginAnswer = (result: string, error = '') => `<?xml version="1.0" encoding="UTF-8"?>
<AuthenticateResponse><Status>success</Status><Result>${result}</Result>${error}</AuthenticateResponse>`;

const REFUSED = loginAnswer(
  'update-credentials',
  '<AuthenticationRequirements><Requirements><Requirement><Credential><ID>ERROR</ID></Credential><Label><Text>Incorrect user name or password</Text></Label></Requirement></Requirements></AuthenticationRequirements>',
);

/** The gateway's own pages: the one for unknown visitors, the form of test gateways, and the sign-out. */
export const gateway = (world: World) =>
  new Hono<Env>()
    .get('/login', strangersPage)
    .post('/nf/auth/doAuthentication.do', async (call) => {
      const { login, passwd } = await call.req.parseBody();
      const person = typeof login === 'string' ? findPerson(world, login) : undefined;
      const isRight = person && passwd === FORM_PASSWORD;
      if (isRight) openSession(call, world, person);
      return call.body(isRight ? loginAnswer('success') : REFUSED, 200, { 'content-type': 'application/xml' });
    })
    .post('/saml/login', async (call) => {
      const { SAMLRequest, RelayState } = await call.req.parseBody();
      const person = personOf(call, world);
      if (!person) return call.redirect('/gateway/login');
      return call.html(vouchFor(world, person.signum, String(SAMLRequest), String(RelayState)));
    })
    .post('/nf/auth/doLogoff.do', logOff(world))
    .get('/cgi/tmlogout', logOff(world));

export const gatewaySession: Service = ({ cookieOnly }, world) => {
  cookieOnly.get('/dispatcher-api/api/ping', (call) => call.text('pong'));
  cookieOnly.get('/cgi/tmlogout', logOff(world));
};

export const gatewayControls = (world: World) => ({
  endGatewaySession: once('The session at the access gateway ends.', [USER_OR_ALL], (signum?) => {
    world.change(sessions, (all) => {
      for (const [id, session] of Object.entries(all)) if (!signum || session.signum === signum) delete all[id];
    });
  }),
});
