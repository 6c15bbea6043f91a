import type { LaunchExtras } from '../launch/contract';

/** The other apps of an Android phone. On other platforms none is ever installed. */
export interface OtherApps {
  isInstalled(packageName: string): Promise<boolean>;
  /** The version that the app gives itself; nothing if it is not installed. Takes a while: ask only if it matters. */
  versionOf(packageName: string): Promise<string | undefined>;
  /** Starts an app with all extras that have a value. A phone settles this when it fails or the user is back. */
  start(packageName: string, extras: LaunchExtras): Promise<void>;
  /** Opens the system's installer, which asks the user. Whether they agreed shows in what is installed afterwards. */
  install(path: string): Promise<void>;
  /** Opens the app's page in the store. */
  openStore(packageName: string): Promise<void>;
}
