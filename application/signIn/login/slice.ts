import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { Requirement } from './constants';

export interface LoginInput {
  readonly value: string;
  readonly isValid?: boolean;
  readonly validationText?: readonly string[];
  readonly isEnabled?: boolean;
  readonly isSecure?: boolean;
}

export type LoginInputs = Readonly<Record<string, LoginInput>>;

export interface LoginState {
  readonly inputs: LoginInputs;
  readonly controls: readonly Requirement[];
  readonly errors: readonly string[];
  readonly loginButtonEnable: boolean;
  readonly formValid: boolean;
  /** Whether nothing was ever set up on this phone. */
  readonly isFirstAppRun: boolean;
  readonly isSpinnerVisible: boolean;
  readonly spinnerDescription?: string;
  /** False while the keyboard leaves no room for the logo. */
  readonly showLogo: boolean;
  readonly reinitializeVisible: boolean;
  /** True when no service answers: then the online form asks for the PIN, too. */
  readonly isPinOffered: boolean;
  readonly sendReportVisible: boolean;
  /** While it is true the spinner cannot be hidden. */
  readonly authenticationStarted: boolean;
}

const initialState: LoginState = {
  inputs: { pin: { value: '', isValid: true, isEnabled: true, isSecure: true } },
  controls: [],
  errors: [],
  loginButtonEnable: false,
  formValid: false,
  isFirstAppRun: false,
  isSpinnerVisible: true,
  spinnerDescription: '',
  showLogo: true,
  reinitializeVisible: false,
  isPinOffered: false,
  sendReportVisible: true,
  authenticationStarted: false,
};

const withInput = (state: LoginState, name: string, changes: Partial<LoginInput>): LoginState => ({
  ...state,
  inputs: { ...state.inputs, [name]: { value: '', ...state.inputs[name], ...changes } },
});

/** The first field tells the online form from the offline one. */
const formOf = (controls: readonly Requirement[]) => controls[0]?.Credential[0]?.ID[0];

const isFormValid = (inputs: LoginInputs) =>
  Object.values(inputs).every(({ isEnabled, isValid }) => !isEnabled || Boolean(isValid));

const store = <Field extends keyof LoginState>(
  state: LoginState,
  { payload }: PayloadAction<Pick<LoginState, Field>>,
): LoginState => ({ ...state, ...payload });

export const loginSlice = createSlice({
  name: 'login',
  initialState,
  reducers: {
    save_online: () => initialState,
    save_offline: () => initialState,
    FORM_UPDATE_INPUT_VALUE: (state, { payload }: PayloadAction<{ inputName: string; inputValue: string }>) =>
      withInput(state, payload.inputName, { value: payload.inputValue }),
    FORM_UPDATE_INPUT_VALIDATION: (
      state,
      {
        payload: { inputName, validationValue, validationText },
      }: PayloadAction<{ inputName: string; validationValue: boolean; validationText: readonly string[] }>,
    ) => {
      const next = withInput(state, inputName, { isValid: validationValue, validationText });
      const formValid = isFormValid(next.inputs);
      return { ...next, formValid, loginButtonEnable: formValid };
    },
    FETCH_CONTROLS_FROM_NET_SCALER: (state, { payload }: PayloadAction<Pick<LoginState, 'controls' | 'inputs'>>) => ({
      ...state,
      ...payload,
      // An error about the PIN does not belong on the online form, nor the other way round.
      errors: [undefined, formOf(payload.controls)].includes(formOf(state.controls)) ? state.errors : [],
      isSpinnerVisible: state.authenticationStarted,
    }),
    UPDATE_STATUS_FROM_NET_SCALER: (state, { payload }: PayloadAction<{ items: readonly string[] }>) => ({
      ...state,
      errors: payload.items,
    }),
    SHOW_ERROR: (state, { payload }: PayloadAction<{ errorMsg: string; isSpinnerVisible?: boolean }>) => ({
      ...state,
      errors: [...state.errors, payload.errorMsg],
      isSpinnerVisible: payload.isSpinnerVisible ?? false,
    }),
    INCORRECT_USER: (state, { payload }: PayloadAction<{ errorMsg: string }>) => ({
      ...state,
      errors: [...state.errors, payload.errorMsg],
      isSpinnerVisible: false,
      reinitializeVisible: true,
      sendReportVisible: false,
    }),
    SET_IS_FIRST_APP_RUN: store<'isFirstAppRun'>,
    CHECK_IS_FIRST_APP_RUN: store<'isFirstAppRun' | 'reinitializeVisible'>,
    TOGGLE_SPINNER: (
      state,
      { payload }: PayloadAction<Partial<Pick<LoginState, 'isSpinnerVisible' | 'spinnerDescription'>>>,
    ) => {
      if (payload.isSpinnerVisible === state.isSpinnerVisible) return state;
      const isAsked = payload.isSpinnerVisible ?? !state.isSpinnerVisible;
      const isSpinnerVisible = isAsked || state.authenticationStarted;
      return {
        ...state,
        isSpinnerVisible,
        spinnerDescription: payload.spinnerDescription,
        errors: isSpinnerVisible ? [] : state.errors,
      };
    },
    TOGGLE_SEND_REPORT: store<'sendReportVisible'>,
    TOGGLE_REINITIALIZE: store<'reinitializeVisible'>,
    OFFER_PIN: store<'isPinOffered'>,
    SPINNER_DESCRIPTION_UPDATE: store<'spinnerDescription'>,
    TOGGLE_LOGO: (state, { payload }: PayloadAction<Partial<Pick<LoginState, 'showLogo'>>>) => ({
      ...state,
      showLogo: payload.showLogo ?? !state.showLogo,
    }),
    AUTHENTICATION_STARTED: store<'authenticationStarted'>,
  },
});

/** The plain actions. Dispatch the operations of `formActions.ts` instead where there is one. */
export const loginTypes = loginSlice.actions;
