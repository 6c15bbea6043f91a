import { type Navigation, paramsOf } from '../../../base/navigation';
import { type AppThunk, sliceOf } from '../../../base/store';
import { setLastSlackLogTimestamp } from '../../data/deviceLog';
import { showLoginOffer } from '../../frame/requests/offerLogin';
import { resetAfterLogout } from '../../frame/session/actions';
import { phisicalBackButtonAction } from '../../frame/session/backButton';
import { isAboveOpenWork } from '../../frame/session/openWork';
import { endLastSession } from '../whileSignedIn/endLastSession';
import { loginActions } from './loginActions';
import { loginSlice } from './slice';

const { log } = loginActions;

/** Runs a step. If it fails, the user can still sign in. */
async function attempt(step: () => unknown): Promise<void> {
  try {
    await step();
  } catch (error) {
    log.error(error);
  }
}

async function hasSession(): Promise<boolean> {
  try {
    return await loginActions.canAutoLogin();
  } catch (error) {
    log.error(error);
    return false;
  }
}

/** Continues once the app's code is up to date: signs the user in again after a restart, or shows the form. */
const proceed =
  (navigation: Navigation): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // The check for newer code may end when the user has long left this screen.
    if (!navigation.isFocused()) return;
    if (await loginActions.isAutomaticLogin()) {
      void dispatch(loginActions.automaticLogin(navigation));
    } else if (sliceOf(getState(), loginSlice).isSpinnerVisible) {
      await dispatch(loginActions.getControls());
      if (!sliceOf(getState(), loginSlice).authenticationStarted) dispatch(loginActions.toggleSpinner(false));
    }
    await dispatch(loginActions.setOnConnectionChangeHandler(navigation, true));
  };

/** Runs each time the sign-in screen appears, and ends when the user is signed in or sees the form. */
export const screenShown =
  (navigation: Navigation): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { fromLoadingScreen = false, afterLogout = false } = paramsOf<'Login'>(navigation);
    // Ask the gateway now, so that it can answer while the phone does the rest.
    const sessionFound = fromLoadingScreen && !afterLogout ? hasSession() : false;
    // If the user came from their work, end nothing before somebody signs in: they may go back to it.
    const isAtWork = isAboveOpenWork(navigation.state);
    if (isAtWork) dispatch(loginActions.emptyForm());
    const phoneKnown = attempt(() => dispatch(loginActions.checkIsFirstAppRun()));
    void attempt(() => setLastSlackLogTimestamp(new Date()));
    // Do not wait here: the next sign-in waits for it before it opens a database.
    if (!isAtWork) void attempt(loginActions.lockDatabases);
    loginActions.logBuildAndModuleInfo(getState().commonDataState.currentModuleInfo);
    if (!isAtWork) endLastSession();
    const goOn = async () => {
      await phoneKnown;
      await attempt(() => dispatch(proceed(navigation)));
    };
    await dispatch(loginActions.createCheckForUpdateCallback(goOn));
    await dispatch(phisicalBackButtonAction(navigation));

    if (!fromLoadingScreen) {
      if (afterLogout) dispatch(resetAfterLogout());
      await dispatch(loginActions.checkForUpdate(goOn));
      return;
    }
    // The network may have gone since the gateway answered.
    const isTried = (await sessionFound) && (await dispatch(loginActions.doAutoLogin(navigation))) !== false;
    if (!isTried) return goOn();
    await dispatch(loginActions.setOnConnectionChangeHandler(navigation, true));
  };

/** When a user goes back to their work without having signed in, a notice offers the sign-in again. */
export const screenLeft =
  (navigation: Navigation): AppThunk =>
  (_dispatch, getState) => {
    // A successful sign-in has emptied the form.
    const isSignedIn = sliceOf(getState(), loginSlice).controls.length === 0;
    const isOffline = getState().commonDataState.isOfflineMode;
    if (isAboveOpenWork(navigation.state) && !isSignedIn && !isOffline) showLoginOffer();
  };
