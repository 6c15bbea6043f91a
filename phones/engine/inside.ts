/**
 * These functions are passed into a phone's world as text, and run there. So they can only use their arguments, and
 * nothing of this file or of Node.
 */

type Owner = Record<string, unknown>;

/** Removes everything that the phones' engine does not have. */
export function prune(known: readonly (readonly [string, ...string[]])[]): void {
  const kept =
    /^(length|name|prototype|constructor|BYTES_PER_ELEMENT|stackTraceLimit|input|\$.|last.*|left.*|right.*)$/;
  const IteratorPrototype = Object.getPrototypeOf(Object.getPrototypeOf([].values()));
  const roots: Owner = { globalThis, TypedArray: Object.getPrototypeOf(Uint8Array), IteratorPrototype };
  for (const name of Object.getOwnPropertyNames(globalThis)) roots[name] = Reflect.get(globalThis, name);
  for (const [path, ...names] of known) {
    const owner = path.split('.').reduce<unknown>((found, name) => (found as Owner | undefined)?.[name], roots);
    for (const name of owner ? Object.getOwnPropertyNames(owner) : []) {
      if (!names.includes(name) && !kept.test(name)) Reflect.deleteProperty(owner as Owner, name);
    }
  }
}

/**
 * The phone has its own clock. Its engine reads fewer dates than others: ISO 8601 without a blank before the offset, and
 * those that it writes itself (`DateUtil.cpp` of Hermes).
 */
export function limitDates(now: () => number): void {
  const Native = Date;
  const iso = /^[+-]?\d{4,6}(-\d\d(-\d\d)?)?([T ]\d\d:\d\d(:\d\d(\.\d+)?)?(Z|[+-]\d\d:?\d\d)?)?$/;
  const parse = (text: string) => (iso.test(text) || /GMT|UTC/.test(text) ? Native.parse(text) : Number.NaN);
  const read = (given: unknown[]) => {
    if (given.length === 0) return [now()];
    return given.length === 1 && typeof given[0] === 'string' ? [parse(given[0])] : given;
  };
  const Limited: DateConstructor = new Proxy(Native, {
    construct: (target, given, called) => Reflect.construct(target, read(given), called === Limited ? target : called),
    get: (target, name) => ({ now, parse })[String(name)] ?? Reflect.get(target, name),
  });
  Native.prototype.constructor = Limited;
  globalThis.Date = Limited;
}

/**
 * The engine keeps the offsets that it has been asked for, from some weeks each, and goes by the time zone that they come
 * from. It only looks which one the phone is in when it must look up another one (`DateCache.cpp` of Hermes).
 */
export function keepTimeZone(look: () => void): void {
  const { getTimezoneOffset } = Date.prototype;
  const kept: number[] = [];
  look();
  Date.prototype.getTimezoneOffset = function () {
    const weeks = Math.floor(this.getTime() / 1.6e9);
    const index = kept.indexOf(weeks);
    if (index < 0) look();
    else kept.splice(index, 1);
    kept.push(weeks);
    if (kept.length > 32) kept.shift();
    return getTimezoneOffset.call(this);
  };
}

/** Adds what the engine has beyond the language itself. */
export function addOwn(encode: (text: string) => Iterable<number>, more: object): void {
  class TextEncoder {
    encode(text = '') {
      return Uint8Array.from(encode(String(text)));
    }
  }
  const HermesInternal = {
    getRuntimeProperties: () => ({}),
    hasPromise: () => true,
    enablePromiseRejectionTracker: () => {},
  };
  Object.assign(globalThis, { TextEncoder, HermesInternal }, more);
}

/** Makes values of the phone's own world. */
export const makers = () => ({
  Array,
  Error,
  Object,
  Promise,
  Uint8Array,
  /** Whether a value belongs to that world. */
  isOwn: (value: object): boolean => value instanceof Object,
  asFunction: (call: (self: unknown, given: unknown[]) => unknown) =>
    function (this: unknown, ...given: unknown[]) {
      return call(this, given);
    },
});
