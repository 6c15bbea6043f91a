import { AppsManager } from './AppsManager';
import { AppsValidators } from './AppsValidators';

export { googlePlayAppSource } from './AppsValidators';
export { DranvelAppSource } from './DranvelAppSource';

export const appsIntegrationApi = { AppsManager, AppsValidators };
