export { AppVersionStore } from './AppVersionStore';
