import { ResultCode } from 'expo-intent-launcher';
import { startActivity } from '.';

interface Order {
  /** Whom or what the order is about, as an address. */
  readonly data?: string;
  readonly type?: string;
  readonly extras?: Readonly<Record<string, unknown>>;
}

const hasValue = ([, value]: readonly [string, unknown]) => value !== undefined && value !== null;

/**
 * Opens one of the screens in `java/`, which do what only a screen may do on Android. Answers with what it hands back,
 * or with nothing if the user or another app has declined.
 */
export async function askScreen(
  name: 'Channel' | 'Start' | 'Save',
  { extras = {}, ...order }: Order = {},
): Promise<Readonly<Record<string, unknown>> | undefined> {
  const { resultCode, extra } = await startActivity(name, {
    ...order,
    className: `com.tolvane.vesk.screens.${name}`,
    extra: Object.fromEntries(Object.entries(extras).filter(hasValue)),
  });
  if (resultCode === ResultCode.FirstUser) throw new Error(`${name} has failed`);
  return resultCode === ResultCode.Success ? { ...extra } : undefined;
}
