import 'expo';
import { type ComponentType, createElement, useEffect } from 'react';
import { AppRegistry, LogBox, Platform } from 'react-native';
import type { RegisterRoot } from './contract';
import { repeatRefusedRequests } from './refusedRequests';

/** If an error ends the app so soon after its first picture, the updates library looks for other code. */
const PROBATION = 10_000;

/** React Native ends all screens at an error that nobody has caught. From now on it logs the error, as a browser does. */
function outliveErrors(): void {
  const report = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error) => report(error, false));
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
