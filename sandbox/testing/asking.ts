import type { SignedIn } from './signIn';

/** Sends a request to the platform with everything that the app sends along. */
export const asking =
  (address: string, { fetch: send, accessToken }: SignedIn) =>
  (method: string, path: string, body?: unknown, headers: Record<string, string> = {}) =>
    send(`${address}/platform${path}`, {
      method,
      headers: { KELT_Authorization: `Bearer ${accessToken}`, 'Content-Type': 'application/json', ...headers },
      body: body === undefined ? undefined : JSON.stringify(body),
    });
