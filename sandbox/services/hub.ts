import { randomBytes } from 'node:crypto';
import { Hono } from 'hono';
import { type WebSocket, WebSocketServer } from 'ws';
import { lasting, look, once } from '../control';
import { number } from '../fields';
import { USER_OR_ALL } from '../people';
import type { Env, Service, UpgradeHandler } from '../service';
import { type World, worldPart } from '../world';
import { readToken, signToken } from './identity';

/** Every message of the hub's protocol ends with this character. */
const END = '\x1e';
const MESSAGE = { invocation: 1, completion: 3, ping: 6, close: 7 };
const PING_EVERY = 15_000;
const HOUR = 60 * 60;

interface Phone {
  readonly signum: string;
  readonly socket: WebSocket;
}

const phones = worldPart('phones', () => new Set<Phone>(), { kept: false });
const settings = worldPart('hub', () => ({ tokenLifeSeconds: HOUR }));

const send = (socket: WebSocket, message: object) => socket.send(JSON.stringify(message) + END);

export function sendToPhones(world: World, signum: string, method: string, payload: unknown): void {
  for (const phone of world.read(phones)) {
    if (phone.signum !== signum) continue;
    send(phone.socket, { type: MESSAGE.invocation, target: method, arguments: [JSON.stringify(payload)] });
  }
}

const signumOf = async (world: World, token: string | null | undefined) =>
  (await readToken(world, 'hub', token ?? ''))?.signum as string | undefined;

const bearer = (header: string | undefined) => header?.replace(/^Bearer /, '');

/** Gives a signed-in phone the address of the hub and a token for it. */
export const hubNegotiation: Service = ({ platform }, world) => {
  platform.post('/com-notification-manager-signalr-dotnet/v1/:hub/negotiate', async (call) => {
    const url = new URL('/hub', call.req.url);
    url.searchParams.set('hub', call.req.param('hub'));
    const { signum } = call.get('user');
    const accessToken = await signToken(world, 'hub', { signum }, world.read(settings).tokenLifeSeconds);
    return call.json({ url: url.href, accessToken });
  });
};

/** The hub's client first asks which kinds of connection the hub offers. */
export const hub = (world: World) =>
  new Hono<Env>().post('/negotiate', async (call) => {
    if (!(await signumOf(world, bearer(call.req.header('Authorization'))))) return call.text('Unauthorized', 401);
    const id = randomBytes(16).toString('hex');
    const availableTransports = [{ transport: 'WebSockets', transferFormats: ['Text'] }];
    return call.json({ negotiateVersion: 1, connectionId: id, connectionToken: id, availableTransports });
  });

function talk(world: World, phone: Phone) {
  const { socket } = phone;
  let isGreeted = false;

  const greet = ({ protocol }: { protocol?: string }) => {
    if (protocol !== 'json') {
      send(socket, { error: `The protocol "${protocol}" is not known here` });
      return socket.close();
    }
    isGreeted = true;
    send(socket, {});
    world.change(phones, (all) => all.add(phone));
  };

  const answer = ({ type, invocationId }: { type: number; invocationId?: string }) => {
    if (type === MESSAGE.close) socket.close();
    if (type === MESSAGE.invocation && invocationId) {
      send(socket, { type: MESSAGE.completion, invocationId, error: 'The hub has no methods to call' });
    }
  };

  socket.on('message', (data) => {
    try {
      for (const text of data.toString().split(END).filter(Boolean)) (isGreeted ? answer : greet)(JSON.parse(text));
    } catch {
      socket.close(1003);
    }
  });
  socket.on('error', () => socket.terminate());
  socket.on('close', () => world.change(phones, (all) => all.delete(phone)));
}

const hangUp = (world: World, signum?: string) => {
  for (const phone of world.read(phones)) if (!signum || phone.signum === signum) phone.socket.terminate();
};

/** Accepts the phones' permanent connections to the hub. */
export function phoneLine(world: World): UpgradeHandler {
  const sockets = new WebSocketServer({ noServer: true });

  const pings = setInterval(() => {
    for (const { socket } of world.read(phones)) send(socket, { type: MESSAGE.ping });
  }, PING_EVERY);
  world.events.on('reset', () => hangUp(world));
  world.events.on('stop', () => clearInterval(pings));

  return async (request, connection, head) => {
    const { searchParams } = new URL(request.url ?? '/', 'http://localhost');
    const signum = await signumOf(world, searchParams.get('access_token') ?? bearer(request.headers.authorization));
    if (!signum) return connection.end('HTTP/1.1 401 Unauthorized\r\nConnection: close\r\n\r\n');
    return sockets.handleUpgrade(request, connection, head, (socket) => talk(world, { signum, socket }));
  };
}

export const hubControls = (world: World) => ({
  dropHubConnections: once('The app loses the live connection that tells it of news.', [USER_OR_ALL], (signum?) =>
    hangUp(world, signum),
  ),
  setHubTokenLife: lasting(
    'New keys to the live connection are good for this long.',
    [number('Seconds', HOUR)],
    (seconds) => {
      world.change(settings, (all) => {
        all.tokenLifeSeconds = seconds;
      });
    },
  ),
  connectedPhones: look('Whose app has the live connection right now.', [], () =>
    [...world.read(phones)].map(({ signum }) => signum),
  ),
});
