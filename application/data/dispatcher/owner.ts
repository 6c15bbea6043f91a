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
 * Whether requests go out in this user's name now. Whoever signs in next brings their token before the app knows them,
 * and leaves it behind when the sign-in fails.
 */
export function speaksFor(userId: string): boolean {
  const holder = holderOf(signedInUser()?.identityToken);
  return signedInUserId() === userId && (!holder || String(holder).toUpperCase() === userId);
}

/** Whose operation is queued now. A sign-out may overtake the work that queues it: its rows tell the owner then. */
export function ownerOfNewOperation(): string {
  const owner = signedInUserId() || userOfDatabase(getActiveDb().name).toUpperCase();
  // Without an owner it would go out under the name of whoever signs in next.
  if (!owner) throw new Error('Nobody has signed in: there is nobody to send an operation for');
  return owner;
}

/** The signed-in user's operations, those of older versions among them. */
export const ownOperations = () => ({ op_user: { $in: [signedInUserId(), undefined] } });
