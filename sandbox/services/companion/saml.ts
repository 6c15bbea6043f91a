import { randomBytes } from 'node:crypto';
import { Hono, type MiddlewareHandler } from 'hono';
import { deleteCookie, getCookie, setCookie } from 'hono/cookie';
import { html } from 'hono/html';
import { look, once } from '../../control';
import type { Env } from '../../service';
import { type World, worldPart } from '../../world';
import { page } from '../page';

interface Session {
  /** The gateway that may use it. */
  readonly place: string;
  readonly signum: string;
}

interface Sessions {
  /** What the platform's gateway has said about its users, until somebody shows it to the gateway that asked. */
  readonly assertions: Record<string, Session>;
  readonly open: Record<string, Session>;
}

const sessions = worldPart<Sessions>('companionSessions', () => ({ assertions: {}, open: {} }));

const newId = () => randomBytes(24).toString('hex');

const form = (title: string, fields: Readonly<Record<string, string>>) =>
  page(
    title,
    html`<h1>${title}</h1>
      <form method="post">
        ${Object.entries(fields).map(([name, value]) => html`<input type="hidden" name="${name}" value="${value}" />`)}
      </form>`,
  );

/** The platform's gateway tells the one that has sent this user who they are. */
export function vouchFor(world: World, signum: string, request: string, RelayState: string) {
  const SAMLResponse = newId();
  world.change(sessions, ({ assertions }) => {
    assertions[SAMLResponse] = { place: Buffer.from(request, 'base64').toString(), signum };
  });
  return form('Signed in', { SAMLResponse, SAMLRequest: request, RelayState });
}

/** Without a session, answers with a page that leads to the platform's gateway. */
const guard =
  (world: World, place: string): MiddlewareHandler<Env> =>
  async (call, next) => {
    const id = getCookie(call, 'NSC_TMAA') ?? '';
    const session = world.read(sessions).open[id];
    if (session?.place === place) return next();
    const SAMLRequest = Buffer.from(place).toString('base64');
    return call.html(form('Sign in', { SAMLRequest, RelayState: '' }));
  };

/** A companion service behind its own access gateway. Its sessions are valid there only. */
export function behindOwnGateway(world: World, place: string, service: Hono<Env>): Hono<Env> {
  return new Hono<Env>()
    .post('/cgi/samlauth', async (call) => {
      const { SAMLResponse } = await call.req.parseBody();
      const id = newId();
      const isTaken = world.change(sessions, ({ assertions, open }) => {
        const assertion = assertions[String(SAMLResponse)];
        delete assertions[String(SAMLResponse)];
        if (assertion?.place !== place) return false;
        open[id] = assertion;
        return true;
      });
      if (!isTaken) return call.text('Nobody vouches for you here', 403);
      for (const name of ['NSC_TMAA', 'NSC_TMAS', 'NSC_AAAC']) {
        setCookie(call, name, name === 'NSC_TMAA' ? id : newId(), { path: place, sameSite: 'Lax', httpOnly: true });
      }
      return call.text('Signed in');
    })
    .get('/cgi/tmlogout', (call) => {
      world.change(sessions, ({ open }) => delete open[getCookie(call, 'NSC_TMAA') ?? '']);
      deleteCookie(call, 'NSC_TMAA', { path: place });
      return call.text('Logged off');
    })
    .use(guard(world, place))
    .route('/', service);
}

export const samlControls = (world: World) => ({
  endCompanionSessions: once("Every session at the companion apps' own gateways ends.", [], () => {
    world.change(sessions, ({ open }) => {
      for (const id of Object.keys(open)) delete open[id];
    });
  }),
  companionSessions: look("The companion apps' gateways at which somebody has a session.", [], () =>
    Object.values(world.read(sessions).open).map(({ place, signum }) => `${place} ${signum}`),
  ),
});
