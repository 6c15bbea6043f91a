import { requireNativeModule } from 'expo';
import { onceMore } from '../onceMore';

type Call = (this: object, ...given: unknown[]) => Promise<unknown>;

interface NativeFetch {
  readonly NativeRequest: { readonly prototype: Record<'start', Call> };
  readonly NativeResponse: { readonly prototype: Record<'startStreaming' | 'arrayBuffer' | 'text', Call> };
}

function repeat<Name extends string>(calls: Record<Name, Call>, ...names: readonly Name[]): void {
  for (const name of names) {
    const call = calls[name];
    calls[name] = function (...given) {
      return onceMore(() => call.apply(this, given));
    };
  }
}

/** Every request goes out by these calls, and its answer comes by them, also for the app's libraries. */
export function repeatRefusedRequests(): void {
  const { NativeRequest, NativeResponse } = requireNativeModule<NativeFetch>('ExpoFetchModule');
  repeat(NativeRequest.prototype, 'start');
  repeat(NativeResponse.prototype, 'startStreaming', 'arrayBuffer', 'text');
}
