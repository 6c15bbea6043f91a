import { capabilitiesLoaded } from '../../../base/capabilities/capabilityLoader';
import type { Navigation } from '../../../base/navigation';
import type { LoggedUser } from '../../../base/session';
import type { AppDispatch, AppState } from '../../../base/store';
import { initIntegrationManager } from '../../companionApps/catalogue';
import { deleteOldPackages } from '../../companionApps/download/packageFolder';
import { prepareExternalAppsCookies } from '../../companionApps/offer';
import { checkCredentials, setActiveDb } from '../../data/databases';
import { Dispatcher } from '../../data/dispatcher';
import { fetchUserModules, getActiveModuleId, phonePlatform } from '../../data/modules';
import { setUpSyncDataAfterResumeHandler } from '../../data/syncPackages';
import type { ProfileDevice } from '../../data/userProfile';
import { notificationServices } from '../../frame/notifications';
import { withdrawLoginOffer } from '../../frame/requests/offerLogin';
import { commonDataStateActions } from '../../frame/session';
import { speaksFor } from '../../frame/session/signedInUser';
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

/** The services of the session start this much later, so that they do not slow down the first screen. */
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

/** Opens the user's data on this phone. Fails when the phone was set up for another user, or for nobody. */
async function preparePhone(signum: string, dispatch: AppDispatch): Promise<PreparedPhone> {
  // Ask now: the answer comes while the database opens, which takes a moment.
  const granted = fetchUserModules('app');
  granted.catch(() => undefined);
  const device = await fetchDevice(signum);
  const pin = retrieveDbCredentials(device);
  if (!pin) throw new FMError(ErrorType.DeviceNotRegistered, 'Device not registered');
  if (!(await checkCredentials(signum, pin, await getActiveModuleId()))) {
    throw new FMError(ErrorType.DatabaseDecryptionError, 'Unable to decrypt database');
  }
  await setActiveDb(signum, pin);
  // Store the user only now that the phone is known to be theirs: a wrong one would hinder the owner's next sign-in.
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

/** The companion apps' services may be slow or dead. The user of this app must not wait for them. */
async function renewCompanionApps(signum: string): Promise<void> {
  deleteOldPackages().catch(warn);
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
  // The sign-in has emptied the form's state, but the set-up that follows is still part of the first run.
  if (isFirstAppRun) dispatch(setIsFirstAppRun(true));

  if (phone.isActiveModuleRemoved) {
    await dispatch(handleActiveModuleRemoved());
    return;
  }
  await setUpSessionStatistics(user, true);
  void renewCompanionApps(signum);
  // The sign-in screen stopped the synchronisation. Hide that notice: on the next screen it would be a false alarm.
  notificationServices.vantorHeaderNotification.hide();
  withdrawLoginOffer();
  void chooseScreenAfterLogin(navigation, { ...phone, isFirstAppRun, isAutomatic });
  if (!isFirstAppRun) {
    await new Promise((resolve) => setTimeout(resolve, SERVICES_START_AFTER));
    // If the user has signed out meanwhile, start nothing.
    if (!speaksFor(signum)) return;
    startSessionServices();
  }
  setUpPushNotifications(navigation);
}

/** Signs the user in to the app once they have a gateway session. Never rejects: the sign-in screen shows failures. */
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
