import { signedInUser } from '../../frame/session/signedInUser';

/** The signed-in user, for services outside screens. */
export const getUser = signedInUser;
export const getUserIdentityToken = () => signedInUser()?.identityToken;
export const getUserIdmGroups = () => signedInUser()?.idmGroups;
export const getUserSignum = () => signedInUser()?.signum;
