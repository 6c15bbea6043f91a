import type { AppDispatch, AppState, AppThunk } from '../../../../base/store';
import { sliceOf } from '../../../../base/store';
import { t } from '../../../../base/texts';
import { callIfFunc } from '../../../../base/utils/CallbackUtil';
import type { Connection } from '../../../../device/network';
import { NetInfoWrapper } from '../../../frame/connectivity';
import { checkFreeSpace, showError, toggleSpinner } from '../formActions';
import { firstRunSlice, firstAppRunTypes as types } from '../slice';

const stateOf = (getState: () => AppState) => sliceOf(getState(), firstRunSlice);

let onConnectionLost: (() => void) | undefined;

export const setNoConnectionErrorHandlerForInit = (callback: () => void): void => {
  onConnectionLost = callback;
};

/** The network has ended a run. Its user finds an empty form when the network is back. */
let isCutOff = false;

/** Says that the network is missing. What was typed stays: the form comes back with the network. */
export const showNoConnection = (): AppThunk => (dispatch, getState) => {
  const text = t('FirstAppRun.NoInternetConnectionError');
  dispatch(toggleSpinner(false));
  if (!stateOf(getState).errors.includes(text)) dispatch(showError(text));
  dispatch(types.SHOW_BACK_TO_LOGIN({ noReset: true, showUploadLogs: false }));
};

export const showCutOff = (): AppThunk => (dispatch) => {
  isCutOff = true;
  dispatch(showNoConnection());
};

/** Whether the phone can be set up now. Shows that the work begins, or that it cannot. */
export function checkConnection(dispatch: AppDispatch, getState: () => AppState): boolean {
  if (getState().commonDataState.isOfflineMode) {
    dispatch(showNoConnection());
    return false;
  }
  dispatch(toggleSpinner(true, t('FirstAppRun.Initialization')));
  dispatch(types.INIT_APPLICATIONS());
  return true;
}

let handler: ((connection: Connection) => void) | undefined;

/** Follows the network for as long as the screen is open. */
export const setOnConnectionChangeHandler = (): AppThunk => (dispatch, getState) => {
  if (handler) return;
  isCutOff = false;
  handler = ({ isInternetReachable }) => {
    const { showBackToLogin, initApplicationsEnable } = stateOf(getState);
    if (isInternetReachable) {
      // Also reported when a phone changes networks: a form that is not hidden has nothing to come back from.
      if (!showBackToLogin) return;
      dispatch(types.SHOW_SAVE());
      if (isCutOff) dispatch(showError(t('FirstAppRun.ConnectionWasLost')));
      isCutOff = false;
      void dispatch(checkFreeSpace());
    } else if (isInternetReachable === false) {
      if (initApplicationsEnable) callIfFunc(onConnectionLost);
      dispatch(initApplicationsEnable ? showCutOff() : showNoConnection());
    }
  };
  NetInfoWrapper.addEventListener(handler);
};

export function removeOnConnectionChangeHandler(): void {
  if (handler) NetInfoWrapper.removeEventListener(handler);
  handler = undefined;
}

/** A request often fails before the phone notices that the network is gone. */
export const isConnectionLost = async (): Promise<boolean> => (await NetInfoWrapper.checkConnection()) === false;
