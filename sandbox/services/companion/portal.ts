import { Hono } from 'hono';
import type { ContentfulStatusCode } from 'hono/utils/http-status';
import { lasting } from '../../control';
import { choice } from '../../fields';
import type { Env } from '../../service';
import { type World, worldPart } from '../../world';
import { readToken, signToken } from '../identity';
import { findApp } from './catalogue';
import { servePackage } from './packages';

const AUDIENCE = 'portal';
const MINUTES = 60;

const EDITIONS: Readonly<Record<string, string>> = {
  standard: 'corvalen.tolvane.com.cvandroidgui',
  enhanced: 'com.tolvane.pallion.enhanced',
};

const refusals = worldPart<{ token?: number; package?: number }>('portalRefusals', () => ({}), { kept: false });

/** The site-integration portal. It first gives a token, and for that an address which soon expires. */
export const portal = (world: World, address: string) =>
  new Hono<Env>()
    .post('/api/token', async (call) => {
      const status = world.read(refusals).token;
      if (status) return call.json({}, status as ContentfulStatusCode);
      const { username, password, signum } = await call.req.json();
      if (!username || !password || !signum) return call.json({}, 400);
      return call.json({ data: { token: await signToken(world, AUDIENCE, {}, 5 * MINUTES) } });
    })
    .get('/api/package', async (call) => {
      const status = world.read(refusals).package;
      if (status) return call.json({}, status as ContentfulStatusCode);
      const [, token = ''] = /^Bearer (.+)$/.exec(call.req.header('Authorization') ?? '') ?? [];
      if (!(await readToken(world, AUDIENCE, token))) return call.json({}, 401);
      const app = findApp(world, EDITIONS[call.req.query('edition') ?? ''] ?? '');
      if (!app) return call.json({}, 404);
      const ticket = await signToken(world, app.packageName, {}, 10 * MINUTES);
      return call.json({
        version: app.version,
        name: app.nameShort,
        filename: `${app.nameShort}.apk`,
        url: `${address}/packages/timed/${app.packageName}?ticket=${ticket}`,
        expires: new Date(Date.now() + 10 * MINUTES * 1000).toISOString(),
      });
    });

/** Serves packages. Some are open to everybody, others have an address that expires. */
export const packages = (world: World) =>
  new Hono<Env>()
    .get('/timed/:packageName', async (call) => {
      const { packageName } = call.req.param();
      const isValid = await readToken(world, packageName, call.req.query('ticket') ?? '');
      return isValid ? servePackage(call, world, packageName) : call.text('This address has expired', 403);
    })
    .get('/:file', (call) => servePackage(call, world, call.req.param('file').replace(/\.apk$/, '')));

/** A service with its own gateway. For its package it also needs the user's token. */
export const batteries = (world: World) =>
  new Hono<Env>()
    .get('/package.apk', async (call) => {
      const [, token = ''] = /^Bearer (.+)$/.exec(call.req.header('Authorization') ?? '') ?? [];
      const isKnown = call.req.method === 'HEAD' || (await readToken(world, 'platform', token));
      return isKnown ? servePackage(call, world, 'com.tolvane.sandbox.app6') : call.text('Unauthorized', 401);
    })
    .get('/', (call) => call.text('Battery log'));

export const portalControls = (world: World) => ({
  refuseAtPortal: lasting(
    'The portal of some companion apps refuses a step of their download.',
    [
      choice<'token' | 'package'>('Step', { 'the token, which comes first': 'token', 'the package': 'package' }),
      choice<number | undefined>('It is', { refused: 500, 'not refused any more': undefined }),
    ],
    (step, status?) => {
      world.change(refusals, (all) => {
        all[step] = status;
      });
    },
  ),
});
