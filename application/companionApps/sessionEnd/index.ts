export { ExternalAppSessionEndHandler } from './ExternalAppSessionEndHandler';
export { ExtrasHandler } from './ExtrasHandler';
