import { keyValue } from '../../../device/keyValue';

const ITEM = 'SIGNED_OUT';

const BY_USER = 'byUser';

/**
 * Bars the app from signing in by itself: the cookies of a session go only after the gateway has answered. That somebody
 * signed out on purpose counts until the next sign-in succeeds, whatever fails in between.
 */
export async function markSignedOut(byUser = false): Promise<void> {
  if (byUser || !keyValue.getSync(ITEM)) await keyValue.set(ITEM, byUser ? BY_USER : 'true');
}

/**
 * What the identity provider has to ask. It remembers who signed in, and would let in whoever has the phone next as that
 * user. Answers at once: a browser opens its page only as long as the press is fresh.
 */
export function questionAtSignIn(): 'login' | 'select_account' | undefined {
  const mark = keyValue.getSync(ITEM);
  if (!mark) return undefined;
  return mark === BY_USER ? 'login' : 'select_account';
}

export const clearSignOutMark = (): Promise<void> => keyValue.remove(ITEM);
export const isSignedOut = async (): Promise<boolean> => Boolean(await keyValue.get(ITEM));
