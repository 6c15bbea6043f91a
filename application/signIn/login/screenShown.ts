import type { Navigation } from '../../../base/navigation';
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

/** A step whose failure must not keep anybody from signing in. */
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

/** Goes on once the app's code is up to date: signs in whom a restart has interrupted, or shows the form. */
const proceed =
  (navigation: Navigation): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // A check that began here may end when the user is long somewhere else.
    if (!navigation.isFocused()) return;
    if (await loginActions.isAutomaticLogin()) {
      void dispatch(loginActions.automaticLogin(navigation));
    } else if (sliceOf(getState(), loginSlice).isSpinnerVisible) {
      await dispatch(loginActions.getControls());
      if (!sliceOf(getState(), loginSlice).authenticationStarted) dispatch(loginActions.toggleSpinner(false));
    }
    await dispatch(loginActions.setOnConnectionChangeHandler(navigation, true));
  };

/** What happens each time the sign-in screen comes up, until the user is signed in or sees the form. */
export const screenShown =
  (navigation: Navigation): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const fromLoadingScreen = navigation.getParam<boolean>('fromLoadingScreen', false);
    const afterLogout = navigation.getParam<boolean>('afterLogout', false);
    // The gateway has time to answer while the phone is busy with itself.
    const sessionFound = fromLoadingScreen && !afterLogout ? hasSession() : false;
    // At work nothing ends before somebody signs in: the user may think better of it.
    const isAtWork = isAboveOpenWork(navigation.state);
    if (isAtWork) dispatch(loginActions.emptyForm());
    const phoneKnown = attempt(() => dispatch(loginActions.checkIsFirstAppRun()));
    void attempt(() => setLastSlackLogTimestamp(new Date()));
    // Whoever signs in next waits for it where it matters.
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
    // The network may go between the two.
    const isTried = (await sessionFound) && (await dispatch(loginActions.doAutoLogin(navigation))) !== false;
    if (!isTried) return goOn();
    await dispatch(loginActions.setOnConnectionChangeHandler(navigation, true));
  };

/** Whoever goes back to their work without having signed in finds the way here again. */
export const screenLeft =
  (navigation: Navigation): AppThunk =>
  (_dispatch, getState) => {
    // A sign-in has emptied the form.
    const isSignedIn = sliceOf(getState(), loginSlice).controls.length === 0;
    const isOffline = getState().commonDataState.isOfflineMode;
    if (isAboveOpenWork(navigation.state) && !isSignedIn && !isOffline) showLoginOffer();
  };
