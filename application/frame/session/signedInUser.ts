import { getStore } from '../../../base/holders/storeHolder';
import type { LoggedUser } from '../../../base/session';
import { jwtPayload } from '../../../base/utils/jwtPayload';

export const signedInUser = (): LoggedUser | undefined => getStore()?.getState().commonDataState.loggedUser;

export const signedInUserId = (): string => signedInUser()?.signum.toUpperCase() ?? '';

/**
 * In whose name requests go out now. When somebody else signs in, their token is there before the app knows them, and it
 * stays when their sign-in fails.
 */
function speaker(): string {
  try {
    return String(jwtPayload(signedInUser()?.identityToken ?? '').signum || signedInUserId()).toUpperCase();
  } catch {
    return signedInUserId();
  }
}

export const speaksFor = (userId: string): boolean => signedInUserId() === userId && speaker() === userId;

/** Notes who begins something that takes a while. The answer tells later whether the phone is still theirs. */
export function noteUser(): () => boolean {
  const user = speaker();
  return () => speaker() === user;
}
