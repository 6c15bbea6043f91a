export type { Connection } from '../../../device/network';
export { NetInfoWrapper } from './NetInfoWrapper';
export { attachConnectionStatusEventHandler, checkConnectionStatus, connectionChangeHandler } from './offlineMode';
export {
  connectionTypeRank,
  isSyncAllowed,
  isSynchronizationEnabled,
  loadConnectionType,
  syncRequestAlert,
} from './syncPolicy';
