import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { AvailableApplication } from '../../data/modules';
import { standardErrorAction } from './errorList';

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
  /** Whether the phone is being set up. */
  readonly initApplicationsEnable: boolean;
  readonly isFirstAppRun: boolean;
  readonly isSpinnerVisible: boolean;
  readonly spinnerDescription?: string;
  readonly showBackToLogin: boolean;
  readonly showUploadLogs: boolean;
  /** False while the keyboard leaves no room for the logo. */
  readonly showLogo: boolean;
  readonly formValid: boolean;
  readonly showContinueButton: boolean;
  /** The modules that were set up. "Continue" opens the app with them. */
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

const withInput = (state: FirstAppRunState, name: PinName, changes: Partial<PinInput>): FirstAppRunState => ({
  ...state,
  inputs: { ...state.inputs, [name]: { ...state.inputs[name], ...changes } },
});

export const firstRunSlice = createSlice({
  name: 'firstAppRunView',
  initialState,
  reducers: {
    FORM_UPDATE_INPUT_VALUE: (state, { payload }: PayloadAction<{ inputName: PinName; inputValue: string }>) =>
      withInput(state, payload.inputName, { value: payload.inputValue }),
    FORM_UPDATE_INPUT_VALIDATION: (
      state,
      {
        payload: { inputName, validationValue, validationText },
      }: PayloadAction<{ inputName: PinName; validationValue: boolean; validationText: readonly string[] }>,
    ) => {
      const next = withInput(state, inputName, { isValid: validationValue, validationText });
      const formValid = Object.values(next.inputs).every(({ isEnabled, isValid }) => !isEnabled || isValid);
      return { ...next, formValid, saveButtonEnable: formValid };
    },
    UPDATE_DB_DOWNLOAD_PERCENT: (state, { payload }: PayloadAction<{ downloadProgress: number }>) => ({
      ...state,
      downloadProgressPercent: payload.downloadProgress,
    }),
    TOGGLE_SPINNER: (
      state,
      { payload }: PayloadAction<{ isSpinnerVisible: boolean; spinnerDescription?: string }>,
    ) => ({ ...state, spinnerDescription: '', ...payload }),
    SHOW_ERROR: standardErrorAction<FirstAppRunState>,
    SPINNER_DESCRIPTION_UPDATE: (state, { payload }: PayloadAction<{ spinnerDescription: string }>) => ({
      ...state,
      ...payload,
    }),
    RESET_STATE: () => initialState,
    INIT_APPLICATIONS: (state) => ({ ...state, initApplicationsEnable: true, errors: [] }),
    SHOW_BACK_TO_LOGIN: (
      state,
      { payload = {} }: PayloadAction<{ noReset?: boolean; showUploadLogs?: boolean } | undefined>,
    ) => ({
      ...state,
      ...(payload.noReset ? {} : EMPTY_FORM),
      showBackToLogin: true,
      initApplicationsEnable: false,
      showUploadLogs: payload.showUploadLogs ?? true,
    }),
    SHOW_SAVE: (state) => ({ ...state, showBackToLogin: false, errors: [] }),
    TOGGLE_LOGO: (state, { payload }: PayloadAction<{ showLogo?: boolean }>) => ({
      ...state,
      showLogo: payload.showLogo ?? !state.showLogo,
    }),
    TOGGLE_SHOW_UPLOAD_LOGS: (
      state,
      { payload }: PayloadAction<{ showUploadLogs: boolean; spinnerDescription?: string; errorMsg?: string }>,
    ) => {
      const { showUploadLogs, spinnerDescription } = payload;
      const next = { ...state, showUploadLogs, spinnerDescription, isSpinnerVisible: showUploadLogs };
      return showUploadLogs ? next : standardErrorAction(next, { payload });
    },
    TOGGLE_CONTINUE_BUTTON: (
      state,
      { payload }: PayloadAction<Pick<FirstAppRunState, 'showContinueButton' | 'showUploadLogs' | 'apps'>>,
    ) => ({ ...state, ...payload, showBackToLogin: false }),
  },
});

export const firstAppRunTypes = firstRunSlice.actions;
