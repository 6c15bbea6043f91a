import { WebSocket } from 'ws';
import { createBrowserFetch } from '../../sandbox/testing/browserFetch';
import { SharedObject } from '../engine/bridge';
import type { Device } from './Device';

interface RequestInitOfPhone {
  readonly method?: string;
  readonly headers?: [string, string][];
  readonly redirect?: RequestRedirect;
}

interface SocketOptions {
  readonly headers?: Readonly<Record<string, string>>;
}

/** Everything on a phone that talks to other machines, while there is a network. */
export function networkLibraries(device: Device, emit: (name: string, event: object) => void) {
  const { cookies } = device;
  const send = createBrowserFetch(cookies);

  class NativeResponse extends SharedObject {
    answer?: Response;

    get status() {
      return this.answer?.status ?? -1;
    }
    get statusText() {
      return this.answer?.statusText ?? '';
    }
    get url() {
      return this.answer?.url ?? '';
    }
    get redirected() {
      return this.answer?.redirected ?? false;
    }
    get _rawHeaders() {
      return [...(this.answer?.headers ?? [])];
    }

    async text() {
      return this.answer?.text();
    }
    async arrayBuffer() {
      return this.answer?.arrayBuffer();
    }
    async startStreaming() {
      return new Uint8Array((await this.answer?.arrayBuffer()) ?? []);
    }
    cancelStreaming(): void {}
  }

  class NativeRequest extends SharedObject {
    private readonly ended = new AbortController();

    constructor(private readonly response: NativeResponse) {
      super();
    }

    async start(url: string, { headers = [], method, redirect }: RequestInitOfPhone, body: Uint8Array | null) {
      if (!device.isOnline) throw new Error('fetch failed: Unable to resolve host');
      const init = { method, redirect, signal: this.ended.signal, body: body && Buffer.from(body) };
      const entries = [...headers].map(([name, value]): [string, string] => [name, value]);
      this.response.answer = await send(url, { ...init, headers: entries }).catch((error) => {
        throw new Error(`fetch failed: ${error.cause?.message ?? error.message}`);
      });
    }

    cancel(): void {
      this.ended.abort();
    }
  }

  const lines = new Map<number, WebSocket>();

  return {
    ExpoFetchModule: { NativeRequest, NativeResponse },
    WebSocketModule: {
      connect: (url: string, _protocols: unknown, options: SocketOptions, id: number) => {
        if (!device.isOnline) return emit('websocketFailed', { id, message: 'Unable to resolve host' });
        const line = new WebSocket(url, {
          headers: { ...options.headers, Cookie: cookies.header(url.replace(/^ws/, 'http')) },
        });
        lines.set(id, line);
        device.lines.add(line);
        line.on('open', () => emit('websocketOpen', { id, protocol: line.protocol }));
        line.on('message', (data) => emit('websocketMessage', { id, type: 'text', data: String(data) }));
        line.on('close', (code, reason) => emit('websocketClosed', { id, code, reason: String(reason) }));
        line.on('error', ({ message }) => emit('websocketFailed', { id, message }));
      },
      send: (text: string, id: number) => lines.get(id)?.send(text),
      close: (_code: number, _reason: string, id: number) => lines.get(id)?.close(),
    },
    CookieManager: {
      getCookies: async (url: string) => Object.fromEntries(cookies.for(url).map((cookie) => [cookie.name, cookie])),
      setCookie: async (_url: string, { name, value, path = '/' }: { name: string; value: string; path?: string }) =>
        cookies.set({ name, value, path }),
      clearAllStores: async () => cookies.clear(),
    },
  };
}
