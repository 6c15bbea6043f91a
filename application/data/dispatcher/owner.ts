import { getStore } from '../../../base/holders/storeHolder';
import type { LoggedUser } from '../../../base/session';
import { jwtPayload } from '../../../base/utils/jwtPayload';
import { getActiveDb } from '../databases/activeDescriptor';
import { userOfDatabase } from '../databases/databaseName';

export const signedInUser = (): LoggedUser | undefined => getStore()?.getState().commonDataState.loggedUser;

export const signedInUserId = (): string => signedInUser()?.signum.toUpperCase() ?? '';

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

/** Who owns an operation that is queued now. If they have signed out meanwhile, the open database tells who it was. */
export function ownerOfNewOperation(): string {
  const owner = signedInUserId() || userOfDatabase(getActiveDb().name).toUpperCase();
  // Without an owner it would go out under the name of whoever signs in next.
  if (!owner) throw new Error('Nobody has signed in: there is nobody to send an operation for');
  return owner;
}

/** The signed-in user's operations, including those of older versions. */
export const ownOperations = () => ({ op_user: { $in: [signedInUserId(), undefined] } });
