import { getStore } from '../../../base/holders/storeHolder';
import type { AppThunk } from '../../../base/store';
import { networkLost } from '../../../device/http';
import type { Connection } from '../../../device/network';
import { commonDataStateTypes } from '../session/slice';
import { NetInfoWrapper } from './NetInfoWrapper';
import { loadConnectionType } from './syncPolicy';

// Unknown counts as offline: a request is only worth sending when the connection is certain.
const offlineMode = ({ isInternetReachable }: Connection) =>
  commonDataStateTypes.UPDATE_OFFLINE_MODE({ isOfflineMode: !isInternetReachable });

export const checkConnectionStatus = (): AppThunk<Promise<void>> => async (dispatch) => {
  const connection = await NetInfoWrapper.getConnectionInfo();
  dispatch(offlineMode(connection));
  loadConnectionType(connection);
};

export function connectionChangeHandler(connection: Connection): void {
  getStore()?.dispatch(offlineMode(connection));
  if (connection.isInternetReachable === false) networkLost();
}

export const attachConnectionStatusEventHandler = (): void => NetInfoWrapper.addEventListener(connectionChangeHandler);
