import { STATUS_CODES } from 'node:http';
import { WebSocket } from 'ws';
import { createBrowserFetch, phoneCookies } from '../../sandbox/testing/browserFetch';
import { SharedObject } from '../engine/bridge';
import type { Clock } from '../engine/clock';
import type { Device } from './Device';
import { mayCountAsReleased } from './released';

interface RequestInitOfPhone {
  readonly method?: string;
  readonly headers?: [string, string][];
  readonly redirect?: RequestRedirect;
  readonly credentials?: RequestCredentials;
}

interface SocketOptions {
  readonly headers?: Readonly<Record<string, string>>;
}

/**
 * What a phone knows of its network. Only Android says whether the internet is there (`RNCNetInfo.mm`), and only iPhones
 * say that the app has been cut off.
 */
export function networkState({ system, isOnline, hasNetwork, network: { type, cellularGeneration = null } }: Device) {
  const isAndroid = system === 'android';
  const isConnected = isAndroid ? isOnline : hasNetwork;
  return {
    type: isConnected ? type : 'none',
    isConnected,
    ...(isAndroid && { isInternetReachable: isConnected }),
    details: isConnected && type === 'cellular' ? { cellularGeneration } : {},
  };
}

/** Android looks at its network when the first screen leaves it time (`NetworkCallbackConnectivityReceiver.java`). */
const NOT_LOOKED_YET = { type: 'unknown', isConnected: false, isInternetReachable: false, details: {} };
const FIRST_SCREEN_TAKES = 60;

/** iOS heeds the age of no such cookie, and ignores the end beside one (`CookieAttributeLogic.swift`). */
interface CookieOfApp {
  readonly name: string;
  readonly value: string;
  readonly path?: string;
  readonly maxAge?: number;
  readonly expires?: string;
}

/** Everything on a phone that talks to other machines, while there is a network. */
export function networkLibraries(device: Device, clock: Clock, emit: (name: string, event: object) => void) {
  const { cookies } = device;
  const sendHere = createBrowserFetch(cookies, phoneCookies[device.system]);
  /** All other hosts of the internet are there, too. iPhones ask one of them whether it is. */
  const send: typeof fetch = async (url, init) =>
    String(url).startsWith(device.sandbox) ? sendHere(url, init) : new Response('A page');

  /** Android takes what has come of a broken answer for the whole one (`NativeResponse.kt`). */
  async function received({ url, answer }: NativeResponse): Promise<Buffer> {
    mayCountAsReleased(device, `the answer of ${url}`);
    const parts: Uint8Array[] = [];
    try {
      for await (const part of answer?.body ?? []) parts.push(part);
    } catch (error) {
      if (device.system === 'ios') throw error;
    }
    return Buffer.concat(parts);
  }

  class NativeResponse extends SharedObject {
    answer?: Response;

    get status() {
      return this.answer?.status ?? -1;
    }
    /** iOS has words of its own for each status (`NativeResponse.swift`). */
    get statusText() {
      const isApple = device.system === 'ios';
      return (isApple ? STATUS_CODES[this.status]?.toLowerCase() : this.answer?.statusText) ?? '';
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
      return (await received(this)).toString();
    }
    async arrayBuffer() {
      return new Uint8Array(await received(this)).buffer;
    }
    async startStreaming() {
      return new Uint8Array(await received(this));
    }
    cancelStreaming(): void {}
  }

  class NativeRequest extends SharedObject {
    private readonly ended = new AbortController();

    constructor(private readonly response: NativeResponse) {
      super();
    }

    async start(url: string, { headers = [], ...more }: RequestInitOfPhone, body: Uint8Array | null) {
      mayCountAsReleased(device, url);
      if (!device.hasNetwork) throw new Error('fetch failed: Unable to resolve host');
      if (device.hasDeadLines) {
        device.hasDeadLines = false;
        throw new Error('fetch failed: The network connection was lost.');
      }
      const init = { ...more, signal: this.ended.signal, body: body && Buffer.from(body) };
      const entries = [...headers].map(([name, value]): [string, string] => [name, value]);
      this.response.answer = await send(url, { ...init, headers: entries }).catch((error) => {
        throw new Error(`fetch failed: ${error.cause?.message ?? error.message}`);
      });
    }

    cancel(): void {
      this.ended.abort();
    }
  }

  let hasLooked = device.system === 'ios';
  const look = () => {
    hasLooked = true;
    emit('netInfo.networkStatusDidChange', networkState(device));
  };

  const lines = new Map<number, WebSocket>();

  return {
    RNCNetInfo: {
      getCurrentState: async () => {
        if (hasLooked) return networkState(device);
        clock.set(look, FIRST_SCREEN_TAKES);
        return NOT_LOOKED_YET;
      },
      configure: () => {},
    },
    ExpoFetchModule: { NativeRequest, NativeResponse },
    WebSocketModule: {
      connect: (url: string, _protocols: unknown, options: SocketOptions, id: number) => {
        if (!device.hasNetwork) return emit('websocketFailed', { id, message: 'Unable to resolve host' });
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
      setCookie: async (_url: string, { name, value, path = '/', expires, maxAge }: CookieOfApp) =>
        cookies.set({ name, value, path, lasts: device.system === 'ios' ? !maxAge && Boolean(expires) : true }),
      clearAllStores: async () => cookies.clear(),
    },
  };
}
