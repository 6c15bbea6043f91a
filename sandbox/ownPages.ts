import type { IncomingMessage } from 'node:http';

/**
 * Tells this machine's own pages, and phones on a cable, from everybody else. Any page that a browser shows here can send
 * requests to an address of this machine, and read the answers, too, where its host's name is made to lead here.
 */
export function ownPages(address: string) {
  const { port } = new URL(address);
  const own = ['localhost', '127.0.0.1'].map((name) => new URL(`http://${name}:${port}`));
  return ({ headers: { host, origin } }: IncomingMessage): boolean =>
    own.some((one) => one.host === host) && (origin === undefined || own.some((one) => one.origin === origin));
}
