export { fetchDeviceFromUserProfile, retrieveDbCredentials, updateUserInfo } from './deviceEntry';
export { type AccessQuestion, type ModulesAccess, SynchronizeModuleHelper } from './SynchronizeModuleHelper';
export { syncModulesAccessAfterLogin } from './syncModulesAccessAfterLogin';
