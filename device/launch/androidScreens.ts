import { ResultCode } from 'expo-intent-launcher';
import { startActivity } from '../activities';
import type { LaunchExtras } from './contract';

const hasValue = ([, value]: readonly [string, unknown]) => value !== undefined && value !== null;

/**
 * Opens one of the screens without a picture in `java/`: they do what only a screen may do there. Answers with what
 * it hands back, or nothing when it could not do what it is for.
 */
export async function askScreen(
  name: 'Channel' | 'Start',
  packageName?: string,
  extras: LaunchExtras = {},
): Promise<LaunchExtras | undefined> {
  const { resultCode, extra } = await startActivity(name, {
    className: `com.tolvane.vesk.companion.${name}`,
    ...(packageName && { data: `package:${packageName}` }),
    extra: Object.fromEntries(Object.entries(extras).filter(hasValue)),
  });
  return resultCode === ResultCode.Success ? { ...extra } : undefined;
}
