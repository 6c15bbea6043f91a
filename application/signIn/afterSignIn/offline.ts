import { capabilitiesLoaded } from '../../../base/capabilities/capabilityLoader';
import type { Navigation } from '../../../base/navigation';
import type { AppDispatch, AppState } from '../../../base/store';
import { answerWaitingApp } from '../../companionApps/launcher';
import { setActiveDb } from '../../data/databases';
import { refreshStoredApplications } from '../../data/modules';
import { navigateAfterLogin } from '../../frame/actions/CommonActions';
import { showLoginOffer } from '../../frame/requests/offerLogin';
import { commonDataStateActions } from '../../frame/session';
import { isAboveOpenWork } from '../../frame/session/openWork';
import { log, setAuthenticationStarted } from '../login/formActions';
import { loginTypes } from '../login/slice';
import { updateUserInfo } from '../modulesAccess';
import { idmGroupsStore, userTypeStore } from '../storedUser';
import { setUpSessionStatistics } from '../whileSignedIn';
import { namesFromProfile, publishLoggedUser } from './publishLoggedUser';

/** Signs in a user who entered the right PIN, with the data of their last online sign-in. The caller shows failures. */
export async function doAfterLoginOfflineAzure(
  dispatch: AppDispatch,
  getState: () => AppState,
  navigation: Navigation,
  signum: string,
  pinHash: string,
): Promise<void> {
  await capabilitiesLoaded();
  await setActiveDb(signum, pinHash);
  const user = {
    login: signum.toUpperCase(),
    signum,
    ...namesFromProfile(await updateUserInfo()),
    pin: pinHash,
    idmGroups: await idmGroupsStore.retrieveFromStorage(),
    userType: (await userTypeStore.retrieveFromStorage()) ?? undefined,
  };
  await dispatch(publishLoggedUser(user));
  dispatch(commonDataStateActions.setUserLoggedOffline(true));
  dispatch(refreshStoredApplications()).catch((error) => log.warn(error));
  dispatch(loginTypes.save_offline());
  await setUpSessionStatistics(user, false);
  dispatch(setAuthenticationStarted(false));

  if (isAboveOpenWork(navigation.state)) navigation.goBack();
  else navigateAfterLogin(navigation);
  void answerWaitingApp();
  if (!getState().commonDataState.isOfflineMode) showLoginOffer();
}
