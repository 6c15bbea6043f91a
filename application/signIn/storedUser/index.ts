export {
  compareWithLastLoginAsync,
  compareWithLastSignumAsync,
  getLastLoginAsync,
  getLastSignumAsync,
  getLoggedUserAsync,
  LOGGED_USER_KEY,
  lastLoggedUser,
  resetLoggedUserAsync,
  type SavedLoggedUser,
  USERNAME_KEY,
} from './lastLoggedUser';
export { PersistentLoggedUser, persistentLoggedUserLog } from './PersistentLoggedUser';
export { clearSalt, hashPin } from './pinHash';
export {
  performRegisteredProvidersAsync,
  registerProvider,
  type UserProvider,
  userProviderRegistry,
} from './userProviders';
export { idmGroupsStore, userTypeStore } from './userRights';
