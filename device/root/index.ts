import 'expo';
import { AppRegistry, LogBox } from 'react-native';
import type { RegisterRoot } from './contract';

export const registerRoot: RegisterRoot = (name, component) => {
  // These come at every start and are harmless, but would hide a warning that matters.
  LogBox.ignoreLogs([
    'isMounted(...) is deprecated',
    /^Module (EXUpdates|ExpoDevice|ExponentFileSystem|ImageLoader|ExpoSQLite|ExpoFileSystem) requires main queue setup/,
    'Class RCTCxxModule was not exported',
  ]);
  AppRegistry.registerComponent(name, () => component);
};
