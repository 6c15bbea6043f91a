import { type IntentLauncherParams, type IntentLauncherResult, startActivityAsync } from 'expo-intent-launcher';

let last: Promise<unknown> = Promise.resolve();

/**
 * Opens a screen of Android, or of another app there. Once the user has returned, it answers with what that screen
 * hands back. Until then the phone refuses a second one, which therefore waits for its turn.
 */
export function startActivity(action: string, params: IntentLauncherParams): Promise<IntentLauncherResult> {
  const result = last.then(() => startActivityAsync(action, params));
  last = result.catch(() => undefined);
  return result;
}
