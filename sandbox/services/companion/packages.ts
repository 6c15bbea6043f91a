import { createHash } from 'node:crypto';
import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response';
import { html } from 'hono/html';
import { lasting } from '../../control';
import { choice, text } from '../../fields';
import type { Call } from '../../service';
import { type World, worldPart } from '../../world';
import { page } from '../page';
import { catalogue, findApp } from './catalogue';

/** What the page calls each of them. */
const FAULTS = {
  unauthorised: 'the session is refused',
  failing: 'the server fails',
  truncated: 'the connection breaks half-way',
  withoutLength: 'nobody says how much will come',
  changed: 'the package is not the published one',
  page: 'a page comes in its place',
  slow: 'it stops half-way, and nothing more comes',
} as const;
type Fault = keyof typeof FAULTS;
const names = Object.keys(FAULTS) as Fault[];

const faults = worldPart<Record<string, Fault>>('packageFaults', () => ({}), { kept: false });

const SIZE = 300_000;

/** The first line names the app, so that a browser that plays a phone can read it. */
function contentOf(packageName: string, version: string): Buffer {
  const content = Buffer.alloc(SIZE, 'package ');
  content.write(`PK${JSON.stringify({ packageName, version })}\n`);
  return content;
}

/** Answers HEAD and GET with an installation package, or with the error that somebody has planned. */
export async function servePackage(call: Call, world: World, packageName: string) {
  const wanted = findApp(world, packageName);
  if (!wanted) return call.text('There is no such package', 404);
  const content = contentOf(packageName, wanted.version);
  const headers: Record<string, string> = {
    'Content-Type': 'application/vnd.android.package-archive',
    'Content-Length': String(content.length),
    'Content-MD5': createHash('md5').update(content).digest('base64'),
  };
  if (call.req.method === 'HEAD') return call.body(null, 200, headers);

  const fault = world.read(faults)[packageName];
  if (fault === 'unauthorised') return call.text('Unauthorized', 401);
  if (fault === 'failing') return call.text('Down', 500);
  if (fault === 'page') return call.html(page('Sign in', html`<h1>Sign in</h1>`));
  if (fault === 'changed') content.write('X', SIZE - 1);
  const isSentByHand = fault === 'withoutLength' || fault === 'truncated' || fault === 'slow';
  if (!isSentByHand) return call.body(new Uint8Array(content), 200, headers);

  const { outgoing } = call.env;
  if (fault === 'withoutLength') delete headers['Content-Length'];
  outgoing.writeHead(200, headers);
  outgoing.write(content.subarray(0, SIZE / 2));
  if (fault === 'withoutLength') outgoing.end(content.subarray(SIZE / 2));
  if (fault === 'truncated') setTimeout(() => outgoing.destroy(), 50);
  return RESPONSE_ALREADY_SENT;
}

export const packageControls = (world: World) => {
  const APP = choice('App', () =>
    Object.fromEntries(world.read(catalogue).map(({ nameShort, packageName }) => [nameShort, packageName])),
  );
  return {
    breakPackage: lasting(
      'The download of a companion app goes wrong.',
      [
        APP,
        choice<Fault | undefined>('How', {
          ...Object.fromEntries(names.map((fault) => [FAULTS[fault], fault])),
          'not any more': undefined,
        }),
      ],
      (packageName, fault?) => {
        if (fault && !names.includes(fault)) throw new Error(`There is no fault "${fault}"`);
        world.change(faults, (all) => {
          if (fault) all[packageName] = fault;
          else delete all[packageName];
        });
      },
    ),
    publishCompanionApp: lasting(
      'A companion app has a newer version.',
      [APP, text('Version', '2.0.0')],
      (packageName, version) => {
        world.change(catalogue, (all) => {
          const app = all.find((one) => one.packageName === packageName);
          if (!app) throw new Error(`There is no app ${packageName}`);
          app.version = version;
        });
      },
    ),
  };
};
