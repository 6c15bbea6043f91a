import { Logger } from '../../../base/log/Logger';
import type { ModuleInformation } from '../../../base/session';
import { type AppThunk, sliceOf } from '../../../base/store';
import { runValidators, type Validator } from '../../../components/Validators';
import { closeDatabases } from '../../data/databases';
import { getStoredCredentialsForLogin, updateCredentialsWithUserName } from '../azure/storedCredentials';
import { isFirstRun } from '../firstRun/isFirstRun';
import { checkReinitializeFlag } from '../restart';
import { OFFLINE_CONTROLS, PUBLIC_INTERNET_CONTROLS, type Requirement } from './constants';
import { type LoginInputs, loginSlice, loginTypes as types } from './slice';

export const log = new Logger('Login');

export const updateInputValue = (inputName: string, value: string | number) =>
  types.FORM_UPDATE_INPUT_VALUE({ inputName, inputValue: String(value) });

export function updateInputValidationWithValidatorsList(
  inputName: string,
  value: string,
  validators: readonly Validator[],
) {
  const validationText = runValidators(value, validators);
  return types.FORM_UPDATE_INPUT_VALIDATION({
    inputName,
    validationValue: validationText.length === 0,
    validationText,
  });
}

export const showError = (errorMsg: string) => types.SHOW_ERROR({ errorMsg });
export const toggleSpinner = (isSpinnerVisible?: boolean, spinnerDescription?: string) =>
  types.TOGGLE_SPINNER({ isSpinnerVisible, spinnerDescription });
export const toggleSendReport = (sendReportVisible: boolean) => types.TOGGLE_SEND_REPORT({ sendReportVisible });
export const toggleReinitialize = (reinitializeVisible: boolean) => types.TOGGLE_REINITIALIZE({ reinitializeVisible });
export const withdrawPin = () => types.OFFER_PIN({ isPinOffered: false });
export const emptyForm = () => types.save_offline();
export const updateSpinnerDescription = (spinnerDescription: string) =>
  types.SPINNER_DESCRIPTION_UPDATE({ spinnerDescription });
export const toggleLogo = (showLogo?: boolean) => types.TOGGLE_LOGO({ showLogo });
export const setAuthenticationStarted = (authenticationStarted: boolean) =>
  types.AUTHENTICATION_STARTED({ authenticationStarted });
export const setIsFirstAppRun = (isFirstAppRun: boolean) => types.SET_IS_FIRST_APP_RUN({ isFirstAppRun });

const loginState = (getState: Parameters<AppThunk>[1]) => sliceOf(getState(), loginSlice);

/** Offers to sign in by PIN though there is a network, if this phone holds data that the PIN opens. */
export const offerPin = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  try {
    const { username, pin } = await getStoredCredentialsForLogin();
    const isPinOffered = Boolean(username && pin) && !loginState(getState).isFirstAppRun;
    dispatch(types.OFFER_PIN({ isPinOffered }));
  } catch (error) {
    log.error(error);
  }
};

/** Enables the fields that the list names. It keeps what was typed, and drops the messages about it. */
const applyRequirements =
  (controls: readonly Requirement[]): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    try {
      const asked = new Set(controls.map(({ Credential }) => Credential[0]?.ID[0]));
      const inputs: LoginInputs = Object.fromEntries(
        Object.entries(loginState(getState).inputs).map(([name, { value, isSecure }]) => [
          name,
          { value, isSecure, isValid: true, isEnabled: asked.has(name) },
        ]),
      );
      dispatch(types.FETCH_CONTROLS_FROM_NET_SCALER({ controls, inputs }));
    } catch (error) {
      log.error(error);
    }
  };

export const getControlsInOnlineMode = () => applyRequirements(PUBLIC_INTERNET_CONTROLS);
export const getControlsInOfflineMode = () => applyRequirements(OFFLINE_CONTROLS);

/** Shows the online or the offline form, as the network is now. */
export const getControls = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { isOfflineMode } = getState().commonDataState;
  log.debug(isOfflineMode ? 'Offline mode' : 'Online mode');
  await dispatch(isOfflineMode ? getControlsInOfflineMode() : getControlsInOnlineMode());
};

export const checkIsFirstAppRun = (): AppThunk<Promise<boolean>> => async (dispatch) => {
  const isFirstAppRun = await isFirstRun();
  const reinitializeVisible = await checkReinitializeFlag();
  dispatch(types.CHECK_IS_FIRST_APP_RUN({ isFirstAppRun, reinitializeVisible }));
  return isFirstAppRun;
};

/** Stores who signed in last: only they can sign in without network. */
export const tryRememberOrDeleteCredentialsAction =
  (username: string): AppThunk<Promise<void>> =>
  async () => {
    try {
      await updateCredentialsWithUserName(username);
    } catch (error) {
      log.error(error);
    }
  };

export const lockDatabases = (): Promise<void> => closeDatabases();

export function logBuildAndModuleInfo(info?: ModuleInformation): void {
  if (!info) return;
  log.info(`Application build version: ${info.buildVersion}`);
  log.info(`Application build number: ${info.buildNumber}`);
  log.info(`Active module name: ${info.moduleName}`);
  log.info(`Active module version: ${info.moduleVersion}`);
}
