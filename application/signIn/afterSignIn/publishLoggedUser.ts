import type { LoggedUser } from '../../../base/session';
import type { AppThunk } from '../../../base/store';
import type { ProfileDevice } from '../../data/userProfile';
import { commonDataStateActions } from '../../frame/session';
import { PersistentLoggedUser } from '../storedUser';

type Profile = Pick<Partial<ProfileDevice>, 'name' | 'email'>;

/** The servers keep first and last name in one text. */
export function namesFromProfile({ name, email }: Profile = {}): Partial<LoggedUser> {
  const pieces = name?.trim().split(' ');
  return { firstName: pieces?.[0], lastName: pieces?.at(-1), email: email ?? undefined };
}

const KEPT_FIELDS = ['login', 'email', 'firstName', 'lastName', 'phone'] as const;

/** Tells the whole app who is signed in, and adds what the phone has stored about them. */
export const publishLoggedUser =
  (user: Partial<LoggedUser> & Pick<LoggedUser, 'signum'>, skipProviders = false): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const saved = await PersistentLoggedUser(user.signum, user, skipProviders);
    const kept = Object.fromEntries(KEPT_FIELDS.map((field) => [field, user[field] || saved[field]]));
    await dispatch(commonDataStateActions.setLoggedUser({ ...user, ...kept }));
  };
