/**
 * How a service of the platform plugs into the sandbox: a function in `services/` and a line in `services/index.ts`.
 *
 *   export const profiles: Service = ({ platform, cookieOnly }, world) => {
 *     platform.get('/upm-api/api/device/:signum/:deviceId', (call) => call.json(…));
 *   };
 *
 * Paths are those below /platform. Routes of `platform` are open to a live gateway session with a valid bearer token,
 * those of `cookieOnly` to the gateway session alone. `call.get('user')` is the signed-in person (people.ts).
 * Every answer gets the header `vantor-authenticated: true`.
 *
 * To tell a phone something, call `sendNotification(world, signum, { eventId: 'DatabaseSyncData', isBackground: true })`
 * of services/notifications.ts.
 */
import type { IncomingMessage } from 'node:http';
import type { Duplex } from 'node:stream';
import type { HttpBindings } from '@hono/node-server';
import type { Context, Hono } from 'hono';
import type { ContentfulStatusCode } from 'hono/utils/http-status';
import type { Person } from './people';
import type { World } from './world';

export interface Refusal {
  readonly status: number;
  readonly text: string;
}

/** `refusal` is what somebody wants this operation to be refused with. */
export type Env = { Bindings: HttpBindings; Variables: { user: Person; refusal?: Refusal } };
export type Call = Context<Env>;

export interface Routes {
  readonly platform: Hono<Env>;
  readonly cookieOnly: Hono<Env>;
}

export type Service = (routes: Routes, world: World) => void;

/** A service that stands beside the platform, under a path of its own; `address` is where the sandbox answers. */
export type OpenService = (world: World, address: string) => Hono<Env>;

/** Takes over a connection that is to become a web socket. */
export type UpgradeHandler = (request: IncomingMessage, connection: Duplex, head: Buffer) => unknown;

/** Refuses with a text that the user reads: it is the status text, and the body as JSON, alone or in a record. */
export function refuse(call: Call, status: ContentfulStatusCode, text: string) {
  // Status texts hold one line of Latin letters; anything else would break the answer.
  call.env.outgoing.statusMessage = text.replace(/[^\x20-\x7e\xa0-\xff]/g, ' ');
  const isRecord = call.req.path.includes('/siteanalytics/api/v');
  return call.json(isRecord ? { Code: status, Message: text } : text, status);
}
