import { connect } from 'node:net';
import { Hono } from 'hono';
import { proxy } from 'hono/proxy';
import type { Env, UpgradeHandler } from '../service';

/** Passes requests for the web app on to the bundler, so that the app has the same origin as its back end. */
export const bundler = (source: string) =>
  new Hono<Env>().all('*', (call) => {
    const { pathname, search } = new URL(call.req.url);
    return proxy(source + pathname + search, call.req);
  });

/** The bundler has sockets of its own, by which it tells the page that a file has changed. */
export function bundlerLine(source: string): UpgradeHandler {
  const { hostname, port } = new URL(source);
  return ({ method, url, rawHeaders }, connection, head) => {
    const onward = connect(Number(port), hostname, () => {
      const headers = rawHeaders.map((text, index) => (index % 2 ? `${text}\r\n` : `${text}: `)).join('');
      onward.write(`${method} ${url} HTTP/1.1\r\n${headers}\r\n`);
      onward.write(head);
      connection.pipe(onward).pipe(connection);
    });
    onward.on('error', () => connection.destroy());
    connection.on('close', () => onward.destroy());
  };
}
