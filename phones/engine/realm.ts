import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { createContext, runInContext } from 'node:vm';

/** A JavaScript world of its own: what runs in it shares no object with this one. */
export interface Realm {
  readonly globals: Record<string, unknown>;
  run<Result>(code: string, fileName?: string): Result;
}

/** Each object that the phones' engine comes with, and what it has. A build of that engine told them. */
const KNOWN = readFileSync(join(__dirname, 'globals.txt'), 'utf8')
  .trim()
  .split('\n')
  .map((line) => line.split(/:? /) as [string, ...string[]]);

const PRUNE = `(known) => {
  const TypedArray = Object.getPrototypeOf(Uint8Array);
  const find = (path) => path.split('.').reduce((owner, name) => owner?.[name], { globalThis, TypedArray, ...builtIn });
  const builtIn = Object.fromEntries(Object.getOwnPropertyNames(globalThis).map((name) => [name, globalThis[name]]));
  const functionsOwn = ['length', 'name', 'prototype', 'constructor', 'BYTES_PER_ELEMENT', 'stackTraceLimit'];
  for (const [path, ...names] of known) {
    const owner = find(path);
    for (const name of owner ? Object.getOwnPropertyNames(owner) : []) {
      if (!names.includes(name) && !functionsOwn.includes(name) && !/^(input|last|left|right|\\$)/.test(name)) delete owner[name];
    }
  }
}`;

/** The engine reads fewer dates than others: ISO 8601 and what it writes itself. And the phone's clock is its own. */
const DATES = `(now) => {
  const Native = Date;
  const readable = /^[+-]?\\d{4,6}(-\\d\\d(-\\d\\d)?)?([T ]\\d\\d:\\d\\d(:\\d\\d([.,]\\d+)?)?\\s*(Z|[+-]\\d\\d:?\\d\\d)?)?$|GMT|UTC/;
  const parse = (text) => (readable.test(text) ? Native.parse(text) : Number.NaN);
  const understood = (given) => {
    if (given.length === 0) return [now()];
    return given.length === 1 && typeof given[0] === 'string' ? [parse(given[0])] : given;
  };
  globalThis.Date = new Proxy(Native, {
    construct: (target, given, called) => Reflect.construct(target, understood(given), called === Date ? target : called),
    get: (target, name) => (name === 'now' ? now : name === 'parse' ? parse : target[name]),
  });
  Native.prototype.constructor = Date;
}`;

/** What the engine has and Node's lacks here. */
const OWN = `(encode, atob, btoa) => {
  globalThis.HermesInternal = { getRuntimeProperties: () => ({}), hasPromise: () => true, enablePromiseRejectionTracker() {} };
  globalThis.TextEncoder = class TextEncoder {
    encode(text = '') {
      return Uint8Array.from(encode(String(text)));
    }
  };
  Object.assign(globalThis, { atob, btoa });
}`;

/** A world that has what the phones' engine has, and nothing that only Node or browsers know. */
export function createRealm(now: () => number): Realm {
  const context = createContext({}, { codeGeneration: { strings: true, wasm: false } });
  const run = <Result>(code: string, filename?: string): Result => runInContext(code, context, { filename });
  run<(known: unknown) => void>(PRUNE)(KNOWN);
  run<(now: () => number) => void>(DATES)(now);
  run<(...given: unknown[]) => void>(OWN)((text: string) => Buffer.from(text), atob, btoa);
  return { globals: run('globalThis'), run };
}
