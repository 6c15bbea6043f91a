import { keyValue } from '../../../device/keyValue';

const ITEM = 'SIGNED_OUT';

const BY_USER = 'byUser';

/**
 * Keeps the app from signing in by itself, since the session's cookies are deleted only after the gateway has answered.
 * When the user signed out on purpose, that is remembered until the next sign-in succeeds.
 */
export async function markSignedOut(byUser = false): Promise<void> {
  if (byUser || !keyValue.getSync(ITEM)) await keyValue.set(ITEM, byUser ? BY_USER : 'true');
}

/**
 * What the identity provider has to ask. It remembers who signed in last, and would let the next person with this phone
 * in as that user. Answers at once, because a browser only opens a page right after a press.
 */
export function questionAtSignIn(): 'login' | 'select_account' | undefined {
  const mark = keyValue.getSync(ITEM);
  if (!mark) return undefined;
  return mark === BY_USER ? 'login' : 'select_account';
}

export const clearSignOutMark = (): Promise<void> => keyValue.remove(ITEM);
export const isSignedOut = async (): Promise<boolean> => Boolean(await keyValue.get(ITEM));
