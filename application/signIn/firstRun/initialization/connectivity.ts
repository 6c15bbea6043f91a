import type { AppDispatch, AppState, AppThunk } from '../../../../base/store';
import { sliceOf } from '../../../../base/store';
import { t } from '../../../../base/texts';
import { callIfFunc } from '../../../../base/utils/CallbackUtil';
import { appState } from '../../../../device/appState';
import type { Connection } from '../../../../device/network';
import { NetInfoWrapper } from '../../../frame/connectivity';
import { checkFreeSpace, showError, toggleSpinner } from '../formActions';
import { firstRunSlice, firstAppRunTypes as types } from '../slice';

const stateOf = (getState: () => AppState) => sliceOf(getState(), firstRunSlice);

let onConnectionLost: (() => void) | undefined;

export const setNoConnectionErrorHandlerForInit = (callback: () => void): void => {
  onConnectionLost = callback;
};

/** Whether a lost network has ended a set-up. Once it is back, the user finds an empty form and reads why. */
let isCutOff = false;

/** Says that the network is missing, and hides the form until it is back. What was typed stays. */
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

/** Whether there is a network to set the phone up with. Shows either that the work begins or that it cannot. */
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

/** Watches the network while the screen is open. */
export const setOnConnectionChangeHandler = (): AppThunk => (dispatch, getState) => {
  if (handler) return;
  isCutOff = false;
  handler = ({ isInternetReachable }) => {
    const { showBackToLogin, initApplicationsEnable } = stateOf(getState);
    if (isInternetReachable) {
      // This event also comes when a phone changes networks. Then the form is not hidden, and there is nothing to do.
      if (!showBackToLogin) return;
      dispatch(types.SHOW_SAVE());
      if (isCutOff) dispatch(showError(t('FirstAppRun.ConnectionWasLost')));
      isCutOff = false;
      void dispatch(checkFreeSpace());
    } else if (isInternetReachable === false) {
      // A phone takes the network from an app that is not in front. The set-up goes on when its user is back.
      if (initApplicationsEnable && appState.current() === 'background') return;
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

/** When a request fails, the phone may not have noticed yet that the network is gone: have it look again. */
export const isConnectionLost = async (): Promise<boolean> => (await NetInfoWrapper.checkConnection()) === false;
