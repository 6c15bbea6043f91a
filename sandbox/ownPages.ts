import type { IncomingMessage } from 'node:http';

/**
 * Accepts only pages of this machine, and phones on a cable. Any page in a browser can send requests to this machine.
 * It can even read the answers when the name of its host leads here.
 */
export function ownPages(address: string) {
  const { port } = new URL(address);
  const own = ['localhost', '127.0.0.1'].map((name) => new URL(`http://${name}:${port}`));
  return ({ headers: { host, origin } }: IncomingMessage): boolean =>
    own.some((one) => one.host === host) && (origin === undefined || own.some((one) => one.origin === origin));
}
