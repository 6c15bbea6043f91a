import type { Navigation } from '../../../base/navigation';
import type { AppThunk } from '../../../base/store';
import { t } from '../../../base/texts';
import { askedAhead } from '../../../base/utils/askedAhead';
import { doWhenOnline } from '../../../base/utils/CallbackUtil';
import { CodePushService } from '../../data/modules';
import { doAfterLoginWithAzure } from '../afterSignIn';
import { getSavedOfflineInfo, isEmptyCredentials } from '../azure';
import { NetScalerSession } from '../gateway';
import { ErrorType, FMError } from '../login/errors';
import {
  getControls,
  log,
  setAuthenticationStarted,
  toggleReinitialize,
  updateSpinnerDescription,
} from '../login/formActions';
import { checkReinitializeFlag, clearCredentualsForAutologin, getCredentialsForAutologin } from '../restart';
import { logOffGateway } from '../signOut/logOffGateway';
import { isSignedOut } from '../signOut/signOutMark';
import { removeCheckForUpdateCallback } from '../updates';

async function hasKnownUser(): Promise<boolean> {
  const last = await getSavedOfflineInfo().catch((error) => log.warn(error));
  return !last || !isEmptyCredentials(last);
}

/** Whether there can be a session at all. Only asks the phone itself. */
const mayHaveSession = async (): Promise<boolean> => !(await isSignedOut()) && hasKnownUser();

const session = askedAhead<void, boolean>(async () => {
  if (await isSignedOut()) {
    // The app may have been closed before the gateway heard of the sign-out. Tell it again.
    void logOffGateway(log);
    return false;
  }
  return (await hasKnownUser()) && (await new NetScalerSession().checkIsAuthenticated(true)).isAuthenticated;
});

/** Asks the gateway while the app still starts: over a poor connection its answer takes longer than everything else. */
export const lookForSession = (): void => session.askAhead();

/** How long the user waits for the gateway before they get the form. */
const PATIENCE = 10_000;

const hasGatewaySession = (): Promise<boolean> =>
  Promise.race([session.ask(), new Promise<false>((resolve) => setTimeout(resolve, PATIENCE, false))]);

const declineOffline = (): false => {
  log.info('Automatic sign in can not be performed in offline mode.');
  return false;
};

/** Whether the session of an earlier run of the app is still open. */
export const canAutoLogin = async (): Promise<boolean> =>
  Boolean(
    await doWhenOnline<boolean>(async () => {
      const hasSession = await hasGatewaySession();
      if (!hasSession) {
        log.info('Automatic sign in can not be performed. User is not authenticated in Netscaler.');
      }
      return hasSession;
    }, declineOffline),
  );

/** Prepares the form before the screen opens when no session is possible, so that nobody waits for the gateway. */
export const prepareForm = (): AppThunk<Promise<void>> => async (dispatch) => {
  if (await doWhenOnline(mayHaveSession, () => false)) return;
  dispatch(toggleReinitialize(await checkReinitializeFlag()));
  await dispatch(getControls());
};

/** Signs in with the gateway session that is still open, without asking the user anything. */
export const doAutoLogin =
  (navigation: Navigation): AppThunk<Promise<unknown>> =>
  async (dispatch, getState) =>
    doWhenOnline<unknown>(async () => {
      log.info('Performing automatic sign in');
      dispatch(updateSpinnerDescription(t('Login.LoggingIn')));
      dispatch(setAuthenticationStarted(true));
      // Forget whom to sign in after a restart. Otherwise the app would do it again while the user works.
      await clearCredentualsForAutologin().catch((error) => log.warn(error));
      return doAfterLoginWithAzure(dispatch, getState, navigation, undefined, true);
    }, declineOffline);

const forget = (): false => {
  clearCredentualsForAutologin().catch((error) => log.error(error));
  return false;
};

/** Whether the app restarted itself while a user was signed in. */
export async function isAutomaticLogin(): Promise<boolean> {
  if (!(await CodePushService.isRestartedAfterUpdate())) return false;
  if (!(await getCredentialsForAutologin())) return false;
  const isPossible = await doWhenOnline<boolean>(async () => {
    if (await hasGatewaySession()) return true;
    log.info('Automatic sign in can not be performed because the user is not authenticated in Netscaler');
    return forget();
  }, forget);
  return Boolean(isPossible);
}

/** Signs that user in again. If it fails they see the form, as if nothing had been tried. */
export const automaticLogin =
  (navigation: Navigation): AppThunk<Promise<void>> =>
  async (dispatch, getState) =>
    doWhenOnline(
      async () => {
        try {
          removeCheckForUpdateCallback();
          dispatch(updateSpinnerDescription(t('Login.LoggingIn')));
          await clearCredentualsForAutologin();
          if (isEmptyCredentials(await getSavedOfflineInfo())) {
            throw new FMError(ErrorType.AutomaticLoginError, 'Saved credentials not found');
          }
          await doAfterLoginWithAzure(dispatch, getState, navigation, undefined, true);
        } catch (error) {
          log.error(error);
          await clearCredentualsForAutologin().catch((failure) => log.error(failure));
          await dispatch(getControls());
        }
      },
      () => dispatch(getControls()),
    );
