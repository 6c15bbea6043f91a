import type { Navigation } from '../../../base/navigation';
import type { AppThunk } from '../../../base/store';
import { getSavedOfflineInfo } from '../azure';
import { log, showError } from '../login/formActions';
import { loginWithAzure, reinitializeAction } from '../online';
import { loginOfflineAzure } from './loginOfflineAzure';

export const onLogonAzureButtonPress =
  (navigation: Navigation, isOffline: boolean): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (!isOffline) return dispatch(loginWithAzure(navigation));
    const credentials = await getSavedOfflineInfo().catch((error) => log.error(error));
    if (credentials?.username && credentials.pin) return dispatch(loginOfflineAzure(navigation, credentials));
    dispatch(showError("User doesn't have saved SIGNUM or PIN"));
  };

export const onReinitializeButtonPress =
  (navigation: Navigation): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (getState().commonDataState.isOfflineMode) {
      const advice = 'Check your internet connection and try again.';
      dispatch(showError(`You can't reinitialize application when you are offline. ${advice}`));
      return;
    }
    const setUpAnew = () => {
      // The screens below have lost their data, so do not go back to them.
      navigation.setParams<'Login'>({ afterLogout: true });
      return dispatch(onLogonAzureButtonPress(navigation, false));
    };
    await dispatch(reinitializeAction(setUpAnew));
  };
