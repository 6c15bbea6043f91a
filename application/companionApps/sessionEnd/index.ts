export { ExternalAppSessionEndHandler } from './ExternalAppSessionEndHandler';
