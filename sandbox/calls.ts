import type { MiddlewareHandler } from 'hono';
import { look } from './control';
import { text } from './fields';
import { record } from './record';
import type { Env } from './service';
import { type World, worldPart } from './world';

interface CallRecord {
  readonly at: string;
  readonly method: string;
  /** Without the query, since that can hold secrets. */
  readonly path: string;
  readonly status: number;
  /** How long the sandbox took for its answer. */
  readonly milliseconds: number;
  readonly signum?: string;
  /** A request that is sent again keeps its id; a new attempt gets a new one. */
  readonly transactionId?: string;
}

const calls = worldPart<CallRecord[]>('calls', () => [], { kept: false });

export const recordCalls =
  (world: World, log: (line: string) => void): MiddlewareHandler<Env> =>
  async (call, next) => {
    const asked = performance.now();
    await next();
    const milliseconds = performance.now() - asked;
    const { method, path } = call.req;
    const { status } = call.res;
    const signum = call.get('user')?.signum;
    const at = new Date().toISOString();
    world.change(calls, (all) =>
      record(all, {
        at,
        method,
        path,
        status,
        milliseconds,
        signum,
        transactionId: call.req.header('transactionId'),
      }),
    );
    log(`${at.slice(11, 19)} ${status} ${method} ${path}${signum ? ` (${signum})` : ''}`);
  };

export const callControls = (world: World) => ({
  calls: look(
    'What the platform was asked, oldest first.',
    [text('Only addresses that contain', '/dispatcher/')],
    (path = '') => world.read(calls).filter((call) => call.path.includes(path)),
  ),
});
