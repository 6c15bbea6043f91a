import type { LaunchExtras } from '../launch/contract';

/** The other apps of an Android phone. Elsewhere none is ever installed. */
export interface OtherApps {
  isInstalled(packageName: string): Promise<boolean>;
  /** What the app calls its version; nothing while it is not installed. Takes a while: ask only where it matters. */
  versionOf(packageName: string): Promise<string | undefined>;
  /** Starts an app and hands it what has a value. A phone answers only when that failed, or the user is back. */
  start(packageName: string, extras: LaunchExtras): Promise<void>;
  /** Opens the system's installer, which asks the user. Their answer shows in what is installed afterwards. */
  install(path: string): Promise<void>;
  /** Opens the app's page in the store. */
  openStore(packageName: string): Promise<void>;
}
