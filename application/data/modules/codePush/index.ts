import { CodePushError, ErrorTypes } from './CodePushError';
import { downloadDeployments } from './downloadDeployments';
import { reportFailedUpdate, resetReportFailedUpdate } from './failedUpdate';
import { endLookForUpdate, lookForUpdate } from './install';
import {
  getCurrentPackage,
  getDefaultDeploymentKey,
  getDynamicDeploymentKey,
  getPackageInfo,
  isAvailableOffline,
  removeDeployments,
  resetDynamicDeployment,
  restartApp,
} from './packages';
import { clearRestartedAfterUpdate, isRestartedAfterUpdate, setRestartedAfterUpdate } from './restartMark';
import { SyncStatus } from './SyncStatus';
import { switchDeployment } from './switchDeployment';
import { sync } from './sync';

/** The app's code as it arrives over the air: one deployment per application module, besides the default one. */
export const CodePushService = {
  getCurrentPackage,
  getDefaultDeploymentKey,
  getDynamicDeploymentKey,
  resetDynamicDeployment,
  lookForUpdate,
  endLookForUpdate,
  sync,
  switchDeployment,
  downloadDeployments,
  removeDeployments,
  isAvailableOffline,
  getPackageInfo,
  restartApp,
  setRestartedAfterUpdate,
  isRestartedAfterUpdate,
  clearRestartedAfterUpdate,
  reportFailedUpdate,
  resetReportFailedUpdate,
  SyncStatus,
  CodePushError,
  ErrorTypes,
};

export type { DownloadedPackage, DownloadOptions } from './downloadDeployments';
export type { CodePackage } from './packages';
export type { ReportedPackage, SyncStatusCallback } from './SyncStatus';
export type { SwitchOptions } from './switchDeployment';
export type { SyncOptions } from './sync';
