export {
  AppsConfigRepository,
  getAppConfigById,
  getAppConfigByPackageName,
  getExternalMobileApps,
} from './AppsConfigRepository';
export { authSessionData, type GatewayCookies } from './authSessionData';
export type { CompanionAppOptions, ExternalMobileAppConfig } from './ExternalMobileAppConfig';
export { initIntegrationManager } from './IntegrationManager';
export { fetchExternalMobileApps } from './IntegrationManagerService';
export { launchForMany, launchForSingle } from './wizardShortcuts';
