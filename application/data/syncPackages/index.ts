import { fetchSyncDataForDevice, isFetchInProgress } from './fetchSyncData';
import {
  isPackageProcessorRegistered,
  PackageProcessor,
  registerPackageProcessor,
  removePackageProcessor,
} from './packageProcessors';
import {
  fetchMissedSyncData,
  onDemandSyncDataEventHandler,
  removeSyncDataAfterResumeHandler,
  setUpSyncDataAfterResumeHandler,
  setUpSyncDataNotificationHandler,
} from './triggers';

export type { AtomicQuery } from './atomicQueryService';
export type { FetchResult } from './fetchSyncData';
export {
  fetchMissedSyncData,
  fetchSyncDataForDevice,
  onDemandSyncDataEventHandler,
  removeSyncDataAfterResumeHandler,
  setUpSyncDataAfterResumeHandler,
  setUpSyncDataNotificationHandler,
};

/** Everything around the changes that the server sends to the device's databases. */
export const DatabaseSyncDataSynchronizer = {
  fetchSyncDataForDevice,
  isFetchInProgress,
  setUpSyncDataNotificationHandler,
  setUpSyncDataAfterResumeHandler,
  removeSyncDataAfterResumeHandler,
  onDemandSyncDataEventHandler,
  PackageProcessor,
  registerPackageProcessor,
  removePackageProcessor,
  isPackageProcessorRegistered,
};
