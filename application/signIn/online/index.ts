export { automaticLogin, canAutoLogin, doAutoLogin, isAutomaticLogin } from './autoLogin';
export { loginWithAzure } from './loginWithAzure';
export { reinitializeAction } from './reinitializeAction';
