import { getStore } from '../../../base/holders/storeHolder';
import type { LoggedUser } from '../../../base/session';

const user = (): LoggedUser | undefined => getStore()?.getState().commonDataState.loggedUser;

/** The signed-in user, for services outside screens. */
export const getUser = user;
export const getUserIdentityToken = () => user()?.identityToken;
export const getUserIdmGroups = () => user()?.idmGroups;
export const getUserSignum = () => user()?.signum;
