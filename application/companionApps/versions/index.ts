export { AppVersionChecker } from './AppVersionChecker';
export { AppVersionStore } from './AppVersionStore';
