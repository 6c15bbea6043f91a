import { makers } from './inside';
import type { Realm } from './realm';

type Callable = (...given: unknown[]) => unknown;

/** The base of the toolkit's native objects. Scripts create them, pass them on, and extend their classes. */
export class SharedObject {
  private readonly listeners = new Map<string, Set<Callable>>();

  addListener(name: string, listener: Callable) {
    const all = this.listeners.get(name) ?? new Set();
    this.listeners.set(name, all.add(listener));
    return { remove: () => this.removeListener(name, listener) };
  }

  removeListener(name: string, listener: Callable): void {
    this.listeners.get(name)?.delete(listener);
  }

  removeAllListeners(name: string): void {
    this.listeners.delete(name);
  }

  listenerCount(name: string): number {
    return this.listeners.get(name)?.size ?? 0;
  }

  emit(name: string, ...given: unknown[]): void {
    for (const listener of this.listeners.get(name) ?? []) listener(...given);
  }

  release(): void {}
}

/**
 * Gives the function that hands a value over to the phone's world. The value is made anew there, as a phone does it.
 * After the system has ended the app, it gets no more answers.
 */
export function createBridge({ call }: Realm, isRunning: () => boolean) {
  const inner = call(makers);

  const handOver = (value: unknown): unknown => {
    if (typeof value === 'function') return value.prototype instanceof SharedObject ? shared(value) : called(value);
    return typeof value === 'object' && value !== null ? copied(value) : value;
  };

  const copied = (value: object): unknown => {
    if (inner.isOwn(value) || value instanceof SharedObject) return value;
    if (value instanceof Promise) {
      return new inner.Promise((resolve, reject) => {
        value.then(
          (result) => isRunning() && resolve(handOver(result)),
          (error) => isRunning() && reject(handOver(error)),
        );
      });
    }
    if (value instanceof Error) return Object.assign(new inner.Error(value.message), value);
    if (value instanceof Uint8Array) return new inner.Uint8Array(value);
    if (value instanceof ArrayBuffer) return new inner.Uint8Array(new Uint8Array(value)).buffer;
    if (Array.isArray(value)) return inner.Array.from(value, handOver);
    return inner.Object.assign(
      new inner.Object(),
      Object.fromEntries(Object.entries(value).map(([name, part]) => [name, handOver(part)])),
    );
  };

  /** When a native function calls back into the phone's script, its arguments are handed over, too. */
  const taken = (given: unknown): unknown =>
    typeof given === 'function' ? (...answer: unknown[]) => given(...answer.map(handOver)) : given;

  const called = (native: unknown): Callable =>
    inner.asFunction((self, given) => {
      try {
        return handOver(Reflect.apply(native as Callable, self, given.map(taken)));
      } catch (error) {
        throw handOver(error);
      }
    });

  const shared = (Native: { readonly prototype: object }): unknown => {
    const Shared = class extends (Native as typeof SharedObject) {};
    const members = Object.entries(Object.getOwnPropertyDescriptors(Native.prototype));
    for (const [name, { value, get }] of members) {
      if (name === 'constructor') continue;
      const member = get ? { get: called(get) as () => unknown } : { value: called(value), writable: true };
      Object.defineProperty(Shared.prototype, name, { ...member, configurable: true });
    }
    return Shared;
  };

  return handOver;
}

export type HandOver = ReturnType<typeof createBridge>;
