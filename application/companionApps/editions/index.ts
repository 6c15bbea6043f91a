export { checkForImdRoleExceptionForQuorinAnDEQuorin, removeConflictedPallionApps } from './conflicts';
export {
  ENHACED_QUORIN_PACKAGE_NAME,
  EQuorinLogic,
  isSiteIntegration,
  type OpenApp,
  QUORIN_PACKAGE_NAME,
  QuorinLogic,
} from './editions';
export { isPackageInstalled } from './installedPackages';
export {
  type AppValidationError,
  getApkDownloadUrlData,
  invalid,
  type PortalPackage,
  VALID,
  type ValidationResult,
} from './portalPackage';
export { CONFIGURATION_ERROR } from './QuorinIntegrationService';
export { SamlRequest } from './SamlRequest';
