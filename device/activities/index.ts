import { type IntentLauncherParams, type IntentLauncherResult, startActivityAsync } from 'expo-intent-launcher';

let last: Promise<unknown> = Promise.resolve();

/**
 * Opens a screen of Android, or of another app there, and answers with what it hands back once the user has returned.
 * The phone refuses a second one until then, so it waits for its turn.
 */
export function startActivity(action: string, params: IntentLauncherParams): Promise<IntentLauncherResult> {
  const result = last.then(() => startActivityAsync(action, params));
  last = result.catch(() => undefined);
  return result;
}
