import { Logger } from '../../../base/log/Logger';
import { DataAccess } from '../../data/access';
import { LOGGED_USER_KEY, type SavedLoggedUser } from './lastLoggedUser';
import { performRegisteredProvidersAsync } from './userProviders';

export const persistentLoggedUserLog = new Logger('PersistentLoggedUser');

type KnownUser = Pick<SavedLoggedUser, 'login' | 'email' | 'firstName' | 'lastName' | 'phone'>;

const store = (user: SavedLoggedUser) => DataAccess.async.setGlobalItem(LOGGED_USER_KEY, user);

/** Stores who is signed in. Skip the providers while there is no module database that they could read. Never fails. */
export async function PersistentLoggedUser(
  signum: string,
  { login, email, firstName, lastName, phone }: KnownUser = {},
  skipProviders = false,
): Promise<SavedLoggedUser> {
  const known = Object.entries({ login, email, firstName, lastName, phone }).filter(([, value]) => value);
  let user: SavedLoggedUser = { ...Object.fromEntries(known), signum };
  try {
    await store(user);
    const provided = skipProviders ? undefined : await performRegisteredProvidersAsync(signum);
    if (provided) {
      user = { ...user, ...provided, signum };
      await store(user);
    }
  } catch (error) {
    persistentLoggedUserLog.error(error);
  }
  return user;
}
