export { AppVersionChecker } from './AppVersionChecker';
export { AppVersionStore, hasSucceeded } from './AppVersionStore';
