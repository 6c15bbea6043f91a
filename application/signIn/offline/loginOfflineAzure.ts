import type { Navigation } from '../../../base/navigation';
import { type AppDispatch, type AppThunk, sliceOf } from '../../../base/store';
import { t } from '../../../base/texts';
import { checkCredentials, checkDbExist } from '../../data/databases';
import { getActiveModuleId } from '../../data/modules';
import { doAfterLoginOfflineAzure } from '../afterSignIn';
import type { LoginCredentials } from '../azure';
import { ErrorType, FMError, handleError } from '../login/errors';
import {
  log,
  setAuthenticationStarted,
  toggleSpinner,
  tryRememberOrDeleteCredentialsAction,
} from '../login/formActions';
import { loginSlice, loginTypes as types } from '../login/slice';
import { compareWithLastLoginAsync, hashPin } from '../storedUser';

/** Lets the spinner appear first: while the PIN is hashed, nothing can be drawn. */
const SPINNER_SHOWS_AFTER = 500;

const onlyError = (...items: readonly string[]) => types.UPDATE_STATUS_FROM_NET_SCALER({ items });

async function hasDataOf(login: string): Promise<boolean> {
  const moduleId = await getActiveModuleId();
  log.debug(`Active module ID: ${moduleId}`);
  return checkDbExist(login, moduleId);
}

/** Whether the data on this phone belongs to that user. If not, this tells the user. */
export async function verifyUser(dispatch: AppDispatch, isFirstAppRun: boolean, login: string): Promise<boolean> {
  const isOwner = (isFirstAppRun || (await hasDataOf(login))) && (await compareWithLastLoginAsync(login));
  if (!isOwner) dispatch(types.INCORRECT_USER({ errorMsg: t('Login.IncorrectUser') }));
  return isOwner;
}

const endAttempt = (dispatch: AppDispatch): void => {
  dispatch(setAuthenticationStarted(false));
  dispatch(toggleSpinner(false));
};

/** Signs in without network: the PIN is right when it opens the user's database. */
export const loginOfflineAzure =
  (navigation: Navigation, credentials: LoginCredentials): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    log.debug('Offline sign in');
    const { isFirstAppRun, inputs } = sliceOf(getState(), loginSlice);
    if (isFirstAppRun) {
      dispatch(onlyError(t('Login.NotInitialized')));
      return;
    }
    dispatch(onlyError());
    dispatch(setAuthenticationStarted(true));
    dispatch(toggleSpinner(true, t('Login.LoggingIn')));
    const login = credentials.username;
    const signum = login.toUpperCase();
    log.info(`Offline sign in, login: ${login}, signum: ${signum}`);
    try {
      if (!(await verifyUser(dispatch, isFirstAppRun, login))) {
        throw new FMError(ErrorType.OfflineLoginError, 'Login verification error');
      }
      await new Promise((resolve) => setTimeout(resolve, SPINNER_SHOWS_AFTER));
      const moduleId = await getActiveModuleId();
      const pinHash = await hashPin(inputs.pin?.value ?? '');
      if (await checkCredentials(signum, pinHash, moduleId)) {
        void dispatch(tryRememberOrDeleteCredentialsAction(login));
        await doAfterLoginOfflineAzure(dispatch, getState, navigation, signum, pinHash);
        return;
      }
      endAttempt(dispatch);
      dispatch(onlyError(t('Login.OfflineFailed')));
    } catch (error) {
      endAttempt(dispatch);
      handleError(error, dispatch);
      log.error(error);
    }
  };
