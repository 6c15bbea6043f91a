import type { Navigation } from '../../../base/navigation';
import { type AppDispatch, type AppState, type AppThunk, sliceOf } from '../../../base/store';
import { t } from '../../../base/texts';
import { keepTrying } from '../../../base/utils/keepTrying';
import { deviceInformation } from '../../../device/info';
import { Dispatcher } from '../../data/dispatcher';
import { fetchMissedSyncData } from '../../data/syncPackages';
import { type Connection, NetInfoWrapper } from '../../frame/connectivity';
import { notificationServices, type PushNotification } from '../../frame/notifications';
import { ifSessionGoesOn, LOGIN_OFFER, showLoginOffer, withdrawLoginOffer } from '../../frame/requests/offerLogin';
import { commonDataStateActions } from '../../frame/session';
import { NetScalerServices } from '../gateway';
import { getControlsInOfflineMode, getControlsInOnlineMode, log } from '../login/formActions';
import { loginSlice } from '../login/slice';

const { pushClient, vantorNotification } = notificationServices;
const { startMaintainingSession, stopMaintainingSession } = NetScalerServices.watchdog;

const LOGIN = 'Login';

/** Whether the network was there at the last event. */
let isOnline = false;
let skipsNext = false;

const offerOfflineSignIn = () =>
  vantorNotification.showNotification({
    eventId: LOGIN_OFFER,
    title: t('InternetConnection.connectionLostInfo'),
    message: t('InternetConnection.loginOfflineInfo'),
    data: { isConnected: false },
  });

/** Reacts to the network: for a signed-in user it resumes the session, on the sign-in screen it changes the form. */
function createSessionConnection(navigation: Navigation, dispatch: AppDispatch, getState: () => AppState) {
  const isOnLogin = () => getState().commonDataState.routeState.routeName === LOGIN;
  const openLogin = () => navigation.navigate(LOGIN, { shouldRouteGoBackAfterLoginSuccess: true });

  const retries = keepTrying(60_000);

  /** Answers nothing when the gateway did not answer. */
  async function hasGatewaySession(): Promise<boolean | undefined> {
    try {
      return await NetScalerServices.isAuthenticated();
    } catch (error) {
      log.debug(error);
      return undefined;
    }
  }

  function goOnOnline(): void {
    startMaintainingSession();
    const { isFirstAppRun } = sliceOf(getState(), loginSlice);
    const start = (user: unknown) => {
      Dispatcher.start(user).catch((error) => log.warn(error));
      fetchMissedSyncData();
    };
    // While the phone is being set up there is nothing to send, and no database to receive anything.
    dispatch(commonDataStateActions.setUserLoggedOnline(true, isFirstAppRun ? undefined : start));
  }

  async function checkSessionAfterReconnect(onFailure: () => void, onSilence = onFailure): Promise<void> {
    if (!getState().commonDataState.loggedUser.identityToken) {
      log.debug('Internet connection reestablished. Identity tokens not present. User must log in again.');
      onFailure();
      return;
    }
    const isAuthenticated = await hasGatewaySession();
    // Meanwhile the network may be gone again, or the user may be on the sign-in screen, which ends the session.
    if (!isOnline || isOnLogin()) return;
    if (isAuthenticated === undefined) return onSilence();
    retries.stop();
    if (isAuthenticated) {
      log.debug('Internet connection reestablished. Netscaler sesssion is valid. No user action requred.');
      goOnOnline();
    } else {
      log.debug('Internet connection reestablished. Netscaler sesssion expired. User must log in again.');
      onFailure();
    }
  }

  function offerOnlineSignIn(): void {
    showLoginOffer(t('InternetConnection.connectionEstablishedInfo'));
    ifSessionGoesOn(goOnOnline);
  }

  /** Asks until the gateway answers. Until the session is online again, the phone receives nothing from the server. */
  function resumeSession(): void {
    const isWaiting = isOnline && !isOnLogin() && !getState().commonDataState.isLoggedOnline;
    if (isWaiting) void checkSessionAfterReconnect(offerOnlineSignIn, () => retries.later(resumeSession));
  }

  function reached(): void {
    if (isOnline) return;
    isOnline = true;
    log.debug('Entering online mode');
    if (isOnLogin()) void dispatch(getControlsInOnlineMode());
    else resumeSession();
  }

  function lost(): void {
    const wasOnline = isOnline;
    isOnline = false;
    retries.stop();
    dispatch(commonDataStateActions.setUserLoggedOnline(false));
    stopMaintainingSession();
    Dispatcher.stop();
    log.debug('Entering offline mode');
    if (isOnLogin()) {
      void dispatch(getControlsInOfflineMode());
    } else if (getState().commonDataState.isLoggedOffline) {
      log.debug('Internet connection is not available. User is logged in into offline mode.');
      if (wasOnline) withdrawLoginOffer();
    } else {
      log.debug('Internet connection is not available. User must log in into offline mode.');
      offerOfflineSignIn();
    }
  }

  return {
    onChange({ isInternetReachable }: Connection): void {
      log.debug(`Connection status: ${isInternetReachable ? 'connected' : 'disconnected'}`);
      if (skipsNext) skipsNext = false;
      else if (isInternetReachable) reached();
      else lost();
    },

    onNoticePressed({ data }: PushNotification): void {
      const { isConnected } = data as { readonly isConnected: boolean };
      if ((isConnected && !isOnline) || isOnLogin()) return;
      if (isConnected) void checkSessionAfterReconnect(openLogin);
      else openLogin();
    },
  };
}

/** Begins to watch the network, once in each run of the app. It goes on when the session ends. */
export const setOnConnectionChangeHandler =
  (navigation: Navigation, skipsFirstOnIos = false): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    withdrawLoginOffer();
    if (getState().commonDataState.isConnectionChangeHandlerSet) return;
    const { onChange, onNoticePressed } = createSessionConnection(navigation, dispatch, getState);
    pushClient.registerPushListener(LOGIN_OFFER, onNoticePressed);
    // The platform only reports changes from now on.
    isOnline = !getState().commonDataState.isOfflineMode;
    skipsNext = skipsFirstOnIos && deviceInformation.platform === 'ios';
    NetInfoWrapper.addEventListener(onChange);
    dispatch(commonDataStateActions.setConnectionChangeHandler(true));
    log.debug('OnConnectionChangeHandler set!');
    skipsNext = false;
  };
