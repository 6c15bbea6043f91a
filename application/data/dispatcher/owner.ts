import { getStore } from '../../../base/holders/storeHolder';
import type { LoggedUser } from '../../../base/session';

export const signedInUser = (): LoggedUser | undefined => getStore()?.getState().commonDataState.loggedUser;

export const signedInUserId = (): string => signedInUser()?.signum.toUpperCase() ?? '';

/** The signed-in user's operations, those of older versions among them. */
export const ownOperations = () => ({ op_user: { $in: [signedInUserId(), undefined] } });
