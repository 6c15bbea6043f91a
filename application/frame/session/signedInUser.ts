import { getStore } from '../../../base/holders/storeHolder';
import type { LoggedUser } from '../../../base/session';
import { jwtPayload } from '../../../base/utils/jwtPayload';

export const signedInUser = (): LoggedUser | undefined => getStore()?.getState().commonDataState.loggedUser;

export const signedInUserId = (): string => signedInUser()?.signum.toUpperCase() ?? '';

/**
 * Notes who begins something that takes a while. What it answers tells later whether they are still signed in: by then the
 * phone may be somebody else's.
 */
export function noteUser(): () => boolean {
  const userId = signedInUserId();
  return () => signedInUserId() === userId;
}

function holderOf(token = ''): unknown {
  try {
    return jwtPayload(token).signum;
  } catch {
    return undefined;
  }
}

/**
 * Whether requests go out in this user's name now. When somebody else signs in, their token is there before the app
 * knows them, and it stays when their sign-in fails.
 */
export function speaksFor(userId: string): boolean {
  const holder = holderOf(signedInUser()?.identityToken);
  return signedInUserId() === userId && (!holder || String(holder).toUpperCase() === userId);
}
