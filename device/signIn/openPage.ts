import { Linking, Platform } from 'react-native';
import { secureStore } from '../secureStore';
import type { Proof } from './codeFlow';

const KEY = 'OPEN_SIGN_IN';

/** Android may end the app while the provider's page covers it. iOS then closes the page, too. */
const mayOutliveApp = Platform.OS === 'android';

/** Without this the sign-in still works, unless the app is ended. */
export async function keepProof(proof: Proof): Promise<void> {
  if (mayOutliveApp) await secureStore.set(KEY, JSON.stringify(proof)).catch(() => undefined);
}

export async function forgetProof(): Promise<void> {
  if (mayOutliveApp) await secureStore.remove(KEY).catch(() => undefined);
}

/** The answer that opened the app anew, because nobody was there any more to hear it. It counts once. */
export async function missedAnswer(): Promise<{ readonly address: string; readonly proof: Proof } | undefined> {
  const stored = mayOutliveApp && (await secureStore.get(KEY).catch(() => undefined));
  if (!stored) return undefined;
  await forgetProof();
  const address = await Linking.getInitialURL();
  return address ? { address, proof: JSON.parse(stored) } : undefined;
}
