import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { createContext, runInContext } from 'node:vm';
import { addOwn, keepTimeZone, limitDates, prune } from './inside';

/** A separate JavaScript world, which shares no object with this one. */
export interface Realm {
  readonly globals: {
    /** Where React Native takes every error that nobody has caught (`JsErrorHandler.cpp`). */
    readonly ErrorUtils: { reportFatalError(error: unknown): void };
  };
  run(script: string): void;
  /** Calls a function of `inside.ts` there. */
  call<Given extends unknown[], Result>(inside: (...given: Given) => Result, ...given: Given): Result;
}

/** Every object of the phones' engine with its members, listed by a build of that engine. */
const KNOWN = readFileSync(join(__dirname, 'globals.txt'), 'utf8')
  .trim()
  .split('\n')
  .map((line) => line.split(/:? /) as [string, ...string[]]);

/** Makes a world with everything that the phones' engine has, and nothing that only Node or browsers have. */
export function createRealm(now: () => number, lookAtTimeZone = () => {}): Realm {
  const context = createContext({}, { codeGeneration: { strings: true, wasm: false } });
  const call: Realm['call'] = (inside, ...given) => runInContext(`(${inside})`, context)(...given);
  call(prune, KNOWN);
  call(limitDates, now);
  call(keepTimeZone, lookAtTimeZone);
  call(addOwn, (text) => Buffer.from(text), { atob, btoa });
  return {
    globals: runInContext('globalThis', context),
    run: (script) => void runInContext(script, context, { filename: 'index.js' }),
    call,
  };
}
