import { capabilitiesLoaded } from '../../../base/capabilities/capabilityLoader';
import type { Navigation } from '../../../base/navigation';
import type { LoggedUser } from '../../../base/session';
import type { AppDispatch, AppState } from '../../../base/store';
import { initIntegrationManager } from '../../companionApps/catalogue';
import { prepareExternalAppsCookies } from '../../companionApps/offer';
import { checkCredentials, setActiveDb } from '../../data/databases';
import { Dispatcher } from '../../data/dispatcher';
import { speaksFor } from '../../data/dispatcher/owner';
import { fetchUserModules, getActiveModuleId, phonePlatform } from '../../data/modules';
import { setUpSyncDataAfterResumeHandler } from '../../data/syncPackages';
import type { ProfileDevice } from '../../data/userProfile';
import { notificationServices } from '../../frame/notifications';
import { withdrawLoginOffer } from '../../frame/requests/offerLogin';
import { commonDataStateActions } from '../../frame/session';
import { saveOfflineSignum } from '../azure';
import { startMaintainingSession } from '../gateway';
import { GetUserToken, handleActiveModuleRemoved, type TokenData } from '../identity';
import { getModulesToReinitialize } from '../loading/getModulesToReinitialize';
import { ErrorType, errorHandler, FMError } from '../login/errors';
import { checkIsFirstAppRun, log, setAuthenticationStarted, setIsFirstAppRun } from '../login/formActions';
import { loginTypes } from '../login/slice';
import {
  fetchDeviceFromUserProfile,
  retrieveDbCredentials,
  syncModulesAccessAfterLogin,
  updateUserInfo,
} from '../modulesAccess';
import { listenToNotifications, setUpPushNotifications } from '../push';
import { persistentReinitializeFlag } from '../restart';
import { clearSignOutMark } from '../signOut/signOutMark';
import { idmGroupsStore, userTypeStore } from '../storedUser';
import { setUpSessionStatistics } from '../whileSignedIn';
import { chooseScreenAfterLogin, type SignInOutcome } from './chooseScreenAfterLogin';
import { namesFromProfile, publishLoggedUser } from './publishLoggedUser';

/** The first screen opens before the services of the session take up the phone's time. */
const SERVICES_START_AFTER = 500;

const warn = (error: unknown) => log.warn(error);

async function fetchDevice(signum: string): Promise<ProfileDevice> {
  try {
    return await fetchDeviceFromUserProfile(signum);
  } catch (error) {
    const { status, message } = error as { readonly status?: number; readonly message?: string };
    if (status === 404) throw new FMError(ErrorType.DeviceNotRegistered, message);
    throw new FMError(ErrorType.OnlineServiceConnection, message, { isUnanswered: status !== 403 });
  }
}

interface PreparedPhone extends Omit<SignInOutcome, 'isFirstAppRun' | 'isAutomatic'> {
  /** Who the user is, as their profile tells it. */
  readonly profile: Partial<LoggedUser>;
  readonly isActiveModuleRemoved: boolean;
}

const NOT_SET_UP: PreparedPhone = {
  profile: {},
  isActiveModuleRemoved: false,
  initRequired: false,
  modulesToReinitialize: [],
};

/** Opens what this phone holds of the user. Fails when it was set up for somebody else, or for nobody. */
async function preparePhone(signum: string, dispatch: AppDispatch): Promise<PreparedPhone> {
  // Answered while the database opens, which takes a phone a moment.
  const granted = fetchUserModules('app');
  granted.catch(() => undefined);
  const device = await fetchDevice(signum);
  const pin = retrieveDbCredentials(device);
  if (!pin) throw new FMError(ErrorType.DeviceNotRegistered, 'Device not registered');
  if (!(await checkCredentials(signum, pin, await getActiveModuleId()))) {
    throw new FMError(ErrorType.DatabaseDecryptionError, 'Unable to decrypt database');
  }
  await setActiveDb(signum, pin);
  // From here on the phone is known to be theirs. A user who fails above leaves no trace for the owner's next sign-in.
  await updateUserInfo(signum, device);
  const isActiveModuleRemoved = await dispatch(syncModulesAccessAfterLogin(signum, granted));
  return {
    profile: { ...namesFromProfile(device), pin },
    isActiveModuleRemoved,
    initRequired: device.initRequired === true,
    modulesToReinitialize: isActiveModuleRemoved ? [] : await getModulesToReinitialize(device),
  };
}

function keepForOfflineSignIn(token: TokenData): void {
  idmGroupsStore.storeLocally(token).catch(warn);
  userTypeStore.storeLocally(token).catch(warn);
}

function startSessionServices(): void {
  setUpSyncDataAfterResumeHandler();
  startMaintainingSession();
  Dispatcher.start(true).catch(warn);
}

/** Their services may be slow or dead, which is nothing to the user of this app. */
async function renewCompanionApps(signum: string): Promise<void> {
  await initIntegrationManager();
  if (phonePlatform() === 'android' && speaksFor(signum)) await prepareExternalAppsCookies();
}

async function signIn(
  dispatch: AppDispatch,
  navigation: Navigation,
  { isFirstAppRun, isAutomatic }: Pick<SignInOutcome, 'isFirstAppRun' | 'isAutomatic'>,
  token: TokenData,
): Promise<void> {
  const signum = token.signum.toUpperCase();
  await dispatch(commonDataStateActions.setAuthToken(token.accessToken, token.refreshToken));
  await dispatch(commonDataStateActions.setUserIdmGroups(token.idmGroups));

  listenToNotifications(navigation);
  const phone = isFirstAppRun ? NOT_SET_UP : await preparePhone(signum, dispatch);
  await saveOfflineSignum(signum);
  keepForOfflineSignIn(token);
  const user = { login: signum, signum, domain: 'Employee', userType: token.userType, ...phone.profile };
  await dispatch(publishLoggedUser(user, isFirstAppRun));
  dispatch(commonDataStateActions.setUserLoggedOnline(true));
  clearSignOutMark().catch(warn);
  persistentReinitializeFlag(false).catch(warn);
  dispatch(loginTypes.save_online());
  // The sign-in form forgets it, but the set-up that now follows is still the first run.
  if (isFirstAppRun) dispatch(setIsFirstAppRun(true));

  if (phone.isActiveModuleRemoved) {
    await dispatch(handleActiveModuleRemoved());
    return;
  }
  await setUpSessionStatistics(user, true);
  void renewCompanionApps(signum);
  // The sign-in screen has stopped the synchronisation. Saying so on the next one would be a false alarm.
  notificationServices.vantorHeaderNotification.hide();
  withdrawLoginOffer();
  void chooseScreenAfterLogin(navigation, { ...phone, isFirstAppRun, isAutomatic });
  if (!isFirstAppRun) {
    await new Promise((resolve) => setTimeout(resolve, SERVICES_START_AFTER));
    // Whoever has signed out by now leaves nothing running behind.
    if (!speaksFor(signum)) return;
    startSessionServices();
  }
  setUpPushNotifications(navigation);
}

/** Makes a session of an open gateway session. Never rejects: the user reads on the sign-in screen what went wrong. */
export async function doAfterLoginWithAzure(
  dispatch: AppDispatch,
  _getState: () => AppState,
  navigation: Navigation,
  isFirstAppRun?: boolean,
  isAutomatic = false,
): Promise<void> {
  try {
    const [token, isFirst] = await Promise.all([
      GetUserToken(),
      isFirstAppRun ?? dispatch(checkIsFirstAppRun()),
      capabilitiesLoaded(),
    ]);
    await signIn(dispatch, navigation, { isFirstAppRun: isFirst, isAutomatic }, token);
    dispatch(setAuthenticationStarted(false));
  } catch (error) {
    errorHandler(error, dispatch);
  }
}
