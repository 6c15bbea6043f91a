import { applicationConstants } from './applicationConstants';
import {
  countStoredApplications,
  getAllAplicationIdsFromDb,
  getApplicationForDeploymentKey,
  getApplicationsFroDeploymentsKeys,
  removeStoredApplications,
  retrieveStoredApplications,
  saveApplications,
} from './storedApplications';
import { fetchUserModules, getDefaultApplication } from './userModules';

export {
  type ActiveModule,
  getActiveModule,
  getActiveModuleId,
  getActiveModuleInstanceId,
  getActiveModuleName,
  getDeviceId,
  setActiveModuleId,
} from './activeModule';
export { type AvailableApplication, applicationConstants, type StoredApplication } from './applicationConstants';
export * from './codePush';
export { getPackageInfo, isAvailableOffline } from './codePush/packages';
export { packageVersion } from './codePush/packageVersion';
export { refreshStoredApplications, updateDownloadedStatus } from './heldDeployments';
export {
  extractDeviceIdFromModuleInstanceId,
  extractModuleIdFromModuleInstanceId,
  formatModuleInstanceId,
} from './moduleInstanceId';
export { phonePlatform } from './phonePlatform';
export { type AccessChanges, hasDeployment } from './storedApplications';
export { ModuleService } from './userModules';
export {
  countStoredApplications,
  fetchUserModules,
  getAllAplicationIdsFromDb,
  getApplicationForDeploymentKey,
  getApplicationsFroDeploymentsKeys,
  getDefaultApplication,
  removeStoredApplications,
  retrieveStoredApplications,
  saveApplications,
};

export const { DEFAULT_APPLICATION_ID } = applicationConstants;

export const ModuleSynchronizer = {
  getDefaultApplication,
  fetchUserModules,
  countStoredApplications,
  retrieveStoredApplications,
  removeStoredApplications,
  saveApplications,
  getApplicationForDeploymentKey,
  getApplicationsFroDeploymentsKeys,
  DEFAULT_APPLICATION_ID,
};
