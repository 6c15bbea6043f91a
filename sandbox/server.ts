/**
 * The sandbox's server: one origin, each service under its own path.
 *
 *   /platform   the platform's services, behind the access gateway (see service.ts for how one plugs in)
 *   /gateway    the access gateway's own pages
 *   /directory  the identity provider
 *   /hub        the notification hub
 *   /chat       the support chat's webhook
 *   /updates    the app's code packages
 *   /companion  a page that replaces each companion app
 *   /packages, /portal, /batteries
 *               where companion apps are downloaded, partly behind gateways of their own
 *   /parcels    a page that replaces each carrier's own
 *   /sandbox    the controls (see controls.ts)
 *   /           the web app
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Duplex } from 'node:stream';
import { getRequestListener } from '@hono/node-server';
import { Hono, type MiddlewareHandler } from 'hono';
import { atTheService, onTheWay } from './accidents';
import { recordCalls } from './calls';
import { type Controls, controlsOverHttp, createControls } from './controls';
import { ownPages } from './ownPages';
import type { Env, UpgradeHandler } from './service';
import { openServices, services } from './services';
import { bundler, bundlerLine } from './services/bundler';
import { guard } from './services/gateway';
import { phoneLine } from './services/hub';
import { bearerGuard } from './services/identity';
import { webApp } from './services/webApp';
import { type StartingState, World } from './world';

export interface SandboxOptions {
  /** 0 takes any free port. */
  readonly port: number;
  /** The folder that keeps the world. Without one, the world ends with the sandbox. */
  readonly stateFolder?: string;
  /** Begins a new world in this state. Without it, the world in the folder continues. */
  readonly world?: StartingState;
  /** The folder with the exported web app, or the address of the bundler that builds it while its code changes. */
  readonly webApp?: string;
  /** Called with one line for each request to the platform. */
  readonly log?: (line: string) => void;
}

export interface Sandbox {
  readonly address: string;
  readonly controls: Controls;
  stop(): Promise<void>;
}

/** What stands before the platform refuses a longer query by itself. */
const LONGEST_QUERY = 2048;
const refuseLongQueries: MiddlewareHandler = async (call, next) =>
  new URL(call.req.url).search.length > LONGEST_QUERY ? call.text('Not Found', 404) : next();

function platform(world: World) {
  const cookieOnly = new Hono<Env>();
  const authorised = new Hono<Env>();
  for (const service of services) service({ cookieOnly, platform: authorised }, world);

  return new Hono<Env>()
    .use(refuseLongQueries, guard(world), atTheService(world))
    .route('/', cookieOnly)
    .use(bearerGuard(world))
    .route('/', authorised)
    .all('*', (call) => call.text('No service knows this address', 404));
}

interface Surroundings {
  readonly controls: Controls;
  readonly web: Hono<Env>;
  readonly log?: SandboxOptions['log'];
}

function routes(world: World, address: string, { controls, web, log }: Surroundings) {
  const app = new Hono<Env>();
  app.onError((error, call) => {
    console.error(error);
    return call.text('The service failed', 500);
  });

  app.use(async (_, next) => {
    await next();
    // Store the change before the answer is sent: what that says must still be true after a restart.
    world.save();
  });
  app.route('/sandbox', controlsOverHttp(controls));
  app.use(onTheWay(world));
  app.use('/platform/*', recordCalls(world, log ?? (() => undefined)));
  for (const [path, service] of openServices) app.route(path, service(world, address));
  app.route('/platform', platform(world));
  app.route('/', web);
  return app;
}

/** Only this machine can connect, since the sandbox listens on the loopback address. */
const listen = (server: Server, port: number) =>
  new Promise<string>((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, '127.0.0.1', () => resolve(`http://localhost:${(server.address() as AddressInfo).port}`));
  });

export async function startSandbox(options: SandboxOptions): Promise<Sandbox> {
  const folder = options.stateFolder ?? mkdtempSync(join(tmpdir(), 'sandbox-'));
  // Keep connections open: a busy machine might close one just when the app uses it again.
  const server = createServer({ keepAliveTimeout: 0 });
  const address = await listen(server, options.port);
  const world = new World(folder, options.world);
  const controls = createControls(world);
  const source = options.webApp ?? join(__dirname, '..', 'dist');
  const isWatched = source.startsWith('http');
  const web = isWatched ? bundler(source) : webApp(source, address);
  const { fetch } = routes(world, address, { controls, web, log: options.log });
  const answer = getRequestListener(fetch, { overrideGlobalObjects: false });
  const isOwn = ownPages(address);
  server.on('request', (request, response) => {
    if (isOwn(request)) answer(request, response);
    else response.writeHead(403).end('Only pages of this address are answered here');
  });
  const phones = phoneLine(world);
  const webSockets = new Set<Duplex>();
  const others: UpgradeHandler = isWatched ? bundlerLine(source) : (_, connection) => connection.destroy();
  server.on('upgrade', (request, connection, head) => {
    // Without a listener, a connection that breaks off would end the whole back end.
    connection.on('error', () => connection.destroy());
    webSockets.add(connection);
    connection.on('close', () => webSockets.delete(connection));
    if (!isOwn(request)) return connection.end('HTTP/1.1 403 Forbidden\r\nConnection: close\r\n\r\n');
    const handle = request.url?.startsWith('/hub') ? phones : others;
    return handle(request, connection, head);
  });

  return {
    address,
    controls,
    stop: async () => {
      const isClosed = new Promise((resolve) => server.close(resolve));
      server.closeAllConnections();
      // The server no longer counts these among its connections, but waits for them.
      for (const connection of webSockets) connection.destroy();
      await world.stop();
      await isClosed;
      if (!options.stateFolder) rmSync(folder, { recursive: true, force: true });
    },
  };
}
