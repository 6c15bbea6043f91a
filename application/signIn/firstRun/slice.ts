import { createAction, createReducer } from '@reduxjs/toolkit';
import type { AvailableApplication } from '../../data/modules';
import { standardErrorAction } from './errorList';

export const NAME = 'firstAppRunView';

/** Accessibility labels. */
export const CONTENT_DESCRIPTION = {
  PIN1_INPUT: 'pin1Input',
  PIN2_INPUT: 'pin2Input',
  SAVE_BUTTON: 'saveButton',
  BACK_TO_MENU_BUTTON: 'backToMenuButton',
} as const;

export type PinName = 'pin1' | 'pin2';

export interface PinInput {
  readonly value: string;
  readonly isValid: boolean;
  readonly isEnabled: boolean;
  readonly isSecure: boolean;
  readonly validationText?: readonly string[];
}

export interface FirstAppRunState {
  readonly inputs: Readonly<Record<PinName, PinInput>>;
  readonly errors: readonly string[];
  readonly saveButtonEnable: boolean;
  /** The phone is being set up. */
  readonly initApplicationsEnable: boolean;
  readonly isFirstAppRun: boolean;
  readonly isSpinnerVisible: boolean;
  readonly spinnerDescription?: string;
  readonly showBackToLogin: boolean;
  readonly showUploadLogs: boolean;
  /** The keyboard leaves no room for it. */
  readonly showLogo: boolean;
  readonly formValid: boolean;
  readonly showContinueButton: boolean;
  /** What was set up, for the way on. */
  readonly apps: readonly AvailableApplication[];
  readonly downloadProgressPercent?: number;
}

const EMPTY_PIN: PinInput = { value: '', isValid: true, isEnabled: true, isSecure: true };
const EMPTY_FORM = { inputs: { pin1: EMPTY_PIN, pin2: EMPTY_PIN }, formValid: false, saveButtonEnable: false };

const initialState: FirstAppRunState = {
  ...EMPTY_FORM,
  errors: [],
  initApplicationsEnable: false,
  isFirstAppRun: true,
  isSpinnerVisible: false,
  spinnerDescription: '',
  showBackToLogin: false,
  showUploadLogs: false,
  showLogo: true,
  showContinueButton: false,
  apps: [],
};

const action = <Payload = undefined>(name: string) => createAction<Payload>(`${NAME}/${name}`);

export const firstAppRunTypes = {
  FORM_UPDATE_INPUT_VALUE: action<{ inputName: PinName; inputValue: string }>('FORM_UPDATE_INPUT_VALUE'),
  FORM_UPDATE_INPUT_VALIDATION: action<{
    inputName: PinName;
    validationValue: boolean;
    validationText: readonly string[];
  }>('FORM_UPDATE_INPUT_VALIDATION'),
  UPDATE_DB_DOWNLOAD_PERCENT: action<{ downloadProgress: number }>('UPDATE_DB_DOWNLOAD_PERCENT'),
  TOGGLE_SPINNER: action<{ isSpinnerVisible: boolean; spinnerDescription?: string }>('TOGGLE_SPINNER'),
  SHOW_ERROR: action<{ errorMsg?: string }>('SHOW_ERROR'),
  SPINNER_DESCRIPTION_UPDATE: action<{ spinnerDescription: string }>('SPINNER_DESCRIPTION_UPDATE'),
  RESET_STATE: action('RESET_STATE'),
  INIT_APPLICATIONS: action('INIT_APPLICATIONS'),
  SHOW_BACK_TO_LOGIN: action<{ noReset?: boolean; showUploadLogs?: boolean } | undefined>('SHOW_BACK_TO_LOGIN'),
  SHOW_SAVE: action('SHOW_SAVE'),
  TOGGLE_LOGO: action<{ showLogo?: boolean }>('TOGGLE_LOGO'),
  TOGGLE_SHOW_UPLOAD_LOGS: action<{ showUploadLogs: boolean; spinnerDescription?: string; errorMsg?: string }>(
    'TOGGLE_SHOW_UPLOAD_LOGS',
  ),
  TOGGLE_CONTINUE_BUTTON:
    action<Pick<FirstAppRunState, 'showContinueButton' | 'showUploadLogs' | 'apps'>>('TOGGLE_CONTINUE_BUTTON'),
};

const types = firstAppRunTypes;

const withInput = (state: FirstAppRunState, name: PinName, changes: Partial<PinInput>): FirstAppRunState => ({
  ...state,
  inputs: { ...state.inputs, [name]: { ...state.inputs[name], ...changes } },
});

export const firstAppRunReducer = createReducer(initialState, (on) => {
  on.addCase(types.FORM_UPDATE_INPUT_VALUE, (state, { payload: { inputName, inputValue } }) =>
    withInput(state, inputName, { value: inputValue }),
  );
  on.addCase(types.FORM_UPDATE_INPUT_VALIDATION, (state, { payload }) => {
    const { inputName, validationValue, validationText } = payload;
    const next = withInput(state, inputName, { isValid: validationValue, validationText });
    const formValid = Object.values(next.inputs).every(({ isEnabled, isValid }) => !isEnabled || isValid);
    return { ...next, formValid, saveButtonEnable: formValid };
  });
  on.addCase(types.UPDATE_DB_DOWNLOAD_PERCENT, (state, { payload }) => ({
    ...state,
    downloadProgressPercent: payload.downloadProgress,
  }));
  on.addCase(types.TOGGLE_SPINNER, (state, { payload: { isSpinnerVisible, spinnerDescription = '' } }) => ({
    ...state,
    isSpinnerVisible,
    spinnerDescription,
  }));
  on.addCase(types.SHOW_ERROR, standardErrorAction);
  on.addCase(types.SPINNER_DESCRIPTION_UPDATE, (state, { payload: { spinnerDescription } }) => ({
    ...state,
    spinnerDescription,
  }));
  on.addCase(types.RESET_STATE, () => initialState);
  on.addCase(types.INIT_APPLICATIONS, (state) => ({ ...state, initApplicationsEnable: true, errors: [] }));
  on.addCase(types.SHOW_BACK_TO_LOGIN, (state, { payload: { noReset, showUploadLogs = true } = {} }) => ({
    ...state,
    ...(noReset ? {} : EMPTY_FORM),
    showBackToLogin: true,
    initApplicationsEnable: false,
    showUploadLogs,
  }));
  on.addCase(types.SHOW_SAVE, (state) => ({ ...state, showBackToLogin: false, errors: [] }));
  on.addCase(types.TOGGLE_LOGO, (state, { payload: { showLogo = !state.showLogo } }) => ({ ...state, showLogo }));
  on.addCase(types.TOGGLE_SHOW_UPLOAD_LOGS, (state, { payload }) => {
    const { showUploadLogs, spinnerDescription } = payload;
    const next = { ...state, showUploadLogs, spinnerDescription, isSpinnerVisible: showUploadLogs };
    return showUploadLogs ? next : standardErrorAction(next, { payload });
  });
  on.addCase(types.TOGGLE_CONTINUE_BUTTON, (state, { payload }) => ({ ...state, ...payload, showBackToLogin: false }));
});
