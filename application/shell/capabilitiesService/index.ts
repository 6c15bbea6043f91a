export { CapabilitiesService } from './CapabilitiesService';
export { getUser, getUserIdentityToken, getUserIdmGroups, getUserSignum } from './userGetters';
