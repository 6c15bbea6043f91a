export { GetUserToken, type TokenData } from './GetUserToken';
export { handleActiveModuleRemoved } from './handleActiveModuleRemoved';
