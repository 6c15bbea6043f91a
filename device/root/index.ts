import { requireNativeModule } from 'expo';
import { type ComponentType, createElement, useEffect } from 'react';
import { AppRegistry, LogBox, Platform } from 'react-native';
import { onceMore } from '../onceMore';
import type { RegisterRoot } from './contract';

/** If an error ends the app so soon after its first picture, the updates library looks for other code. */
const PROBATION = 10_000;

/** React Native ends all screens at an error that nobody has caught. From now on it logs the error, as a browser does. */
function outliveErrors(): void {
  const report = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error) => report(error, false));
}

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

/** Every request goes out by these calls, and its answer comes by them, whoever asks. */
function repeatRefusedRequests(): void {
  const { NativeRequest, NativeResponse } = requireNativeModule<NativeFetch>('ExpoFetchModule');
  repeat(NativeRequest.prototype, 'start');
  repeat(NativeResponse.prototype, 'startStreaming', 'arrayBuffer', 'text');
}

const outliving = (App: ComponentType) =>
  function Root() {
    useEffect(() => {
      const timer = setTimeout(outliveErrors, PROBATION);
      return () => clearTimeout(timer);
    }, []);
    return createElement(App);
  };

export const registerRoot: RegisterRoot = (name, component) => {
  // These come again and again and are harmless, but would hide a warning that matters.
  LogBox.ignoreLogs([
    // Screens hand each other functions. Nobody keeps the open screens over a restart, which would lose them.
    'Non-serializable values were found in the navigation state',
    'isMounted(...) is deprecated',
    /^Module (EXUpdates|ExpoDevice|ExponentFileSystem|ImageLoader|ExpoSQLite|ExpoFileSystem) requires main queue setup/,
    'Class RCTCxxModule was not exported',
  ]);
  if (Platform.OS === 'android') repeatRefusedRequests();
  const root = outliving(component);
  AppRegistry.registerComponent(name, () => root);
};
