import { createAction, createReducer } from '@reduxjs/toolkit';
import type { Requirement } from './constants';

export const NAME = 'login';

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
  /** Nothing was ever set up on this phone. */
  readonly isFirstAppRun: boolean;
  readonly isSpinnerVisible: boolean;
  readonly spinnerDescription?: string;
  /** The keyboard leaves no room for it. */
  readonly showLogo: boolean;
  readonly reinitializeVisible: boolean;
  /** Online, the PIN is asked for beside the sign-in button: no service answers. */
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

/** What the store understands. Everybody else dispatches the operations of `actions.ts`. */
export const loginTypes = {
  LOGIN_ONLINE: createAction('login/save_online'),
  LOGIN_OFFLINE: createAction('login/save_offline'),
  FORM_UPDATE_INPUT_VALUE: createAction<{ inputName: string; inputValue: string }>('login/FORM_UPDATE_INPUT_VALUE'),
  FORM_UPDATE_INPUT_VALIDATION: createAction<{
    inputName: string;
    validationValue: boolean;
    validationText: readonly string[];
  }>('login/FORM_UPDATE_INPUT_VALIDATION'),
  FETCH_CONTROLS_FROM_NET_SCALER: createAction<Pick<LoginState, 'controls' | 'inputs'>>(
    'login/FETCH_CONTROLS_FROM_NET_SCALER',
  ),
  UPDATE_STATUS_FROM_NET_SCALER: createAction<{ items: readonly string[] }>('login/UPDATE_STATUS_FROM_NET_SCALER'),
  SHOW_ERROR: createAction<{ errorMsg: string; isSpinnerVisible?: boolean }>('login/SHOW_ERROR'),
  INCORRECT_USER: createAction<{ errorMsg: string }>('login/INCORRECT_USER'),
  SET_IS_FIRST_APP_RUN: createAction<Pick<LoginState, 'isFirstAppRun'>>('login/SET_IS_FIRST_APP_RUN'),
  CHECK_IS_FIRST_APP_RUN:
    createAction<Pick<LoginState, 'isFirstAppRun' | 'reinitializeVisible'>>('login/CHECK_IS_FIRST_APP_RUN'),
  TOGGLE_SPINNER:
    createAction<Partial<Pick<LoginState, 'isSpinnerVisible' | 'spinnerDescription'>>>('login/TOGGLE_SPINNER'),
  TOGGLE_SEND_REPORT: createAction<Pick<LoginState, 'sendReportVisible'>>('login/TOGGLE_SEND_REPORT'),
  TOGGLE_REINITIALIZE: createAction<Pick<LoginState, 'reinitializeVisible'>>('login/TOGGLE_REINITIALIZE'),
  OFFER_PIN: createAction<Pick<LoginState, 'isPinOffered'>>('login/OFFER_PIN'),
  SPINNER_DESCRIPTION_UPDATE: createAction<Pick<LoginState, 'spinnerDescription'>>('login/SPINNER_DESCRIPTION_UPDATE'),
  TOGGLE_LOGO: createAction<Partial<Pick<LoginState, 'showLogo'>>>('login/TOGGLE_LOGO'),
  AUTHENTICATION_STARTED: createAction<Pick<LoginState, 'authenticationStarted'>>('login/AUTHENTICATION_STARTED'),
};

const types = loginTypes;

const withInput = (state: LoginState, name: string, changes: Partial<LoginInput>): LoginState => ({
  ...state,
  inputs: { ...state.inputs, [name]: { value: '', ...state.inputs[name], ...changes } },
});

/** What a form asks for first tells it from the other one. */
const formOf = (controls: readonly Requirement[]) => controls[0]?.Credential[0]?.ID[0];

const isFormValid = (inputs: LoginInputs) =>
  Object.values(inputs).every(({ isEnabled, isValid }) => !isEnabled || Boolean(isValid));

export const reducer = createReducer<LoginState>(initialState, (on) => {
  on.addCase(types.LOGIN_ONLINE, () => initialState);
  on.addCase(types.LOGIN_OFFLINE, () => initialState);
  on.addCase(types.FORM_UPDATE_INPUT_VALUE, (state, { payload: { inputName, inputValue } }) =>
    withInput(state, inputName, { value: inputValue }),
  );
  on.addCase(types.FORM_UPDATE_INPUT_VALIDATION, (state, { payload }) => {
    const { inputName, validationValue, validationText } = payload;
    const next = withInput(state, inputName, { isValid: validationValue, validationText });
    const formValid = isFormValid(next.inputs);
    return { ...next, formValid, loginButtonEnable: formValid };
  });
  on.addCase(types.FETCH_CONTROLS_FROM_NET_SCALER, (state, { payload: { controls, inputs } }) => ({
    ...state,
    // What went wrong with the PIN says nothing to who signs in online, and the other way round.
    errors: [undefined, formOf(controls)].includes(formOf(state.controls)) ? state.errors : [],
    controls,
    inputs,
    isSpinnerVisible: state.authenticationStarted,
  }));
  on.addCase(types.UPDATE_STATUS_FROM_NET_SCALER, (state, { payload }) => ({ ...state, errors: payload.items }));
  on.addCase(types.SHOW_ERROR, (state, { payload: { errorMsg, isSpinnerVisible = false } }) => ({
    ...state,
    errors: [...state.errors, errorMsg],
    isSpinnerVisible,
  }));
  on.addCase(types.INCORRECT_USER, (state, { payload }) => ({
    ...state,
    errors: [...state.errors, payload.errorMsg],
    isSpinnerVisible: false,
    reinitializeVisible: true,
    sendReportVisible: false,
  }));
  on.addCase(types.SET_IS_FIRST_APP_RUN, (state, { payload: { isFirstAppRun } }) => ({ ...state, isFirstAppRun }));
  on.addCase(types.CHECK_IS_FIRST_APP_RUN, (state, { payload: { isFirstAppRun, reinitializeVisible } }) => ({
    ...state,
    isFirstAppRun,
    reinitializeVisible,
  }));
  on.addCase(types.TOGGLE_SPINNER, (state, { payload }) => {
    if (payload.isSpinnerVisible === state.isSpinnerVisible) return state;
    const isAsked = payload.isSpinnerVisible ?? !state.isSpinnerVisible;
    const isSpinnerVisible = isAsked || state.authenticationStarted;
    return {
      ...state,
      isSpinnerVisible,
      spinnerDescription: payload.spinnerDescription,
      errors: isSpinnerVisible ? [] : state.errors,
    };
  });
  on.addCase(types.TOGGLE_SEND_REPORT, (state, { payload: { sendReportVisible } }) => ({
    ...state,
    sendReportVisible,
  }));
  on.addCase(types.TOGGLE_REINITIALIZE, (state, { payload: { reinitializeVisible } }) => ({
    ...state,
    reinitializeVisible,
  }));
  on.addCase(types.OFFER_PIN, (state, { payload: { isPinOffered } }) => ({ ...state, isPinOffered }));
  on.addCase(types.SPINNER_DESCRIPTION_UPDATE, (state, { payload: { spinnerDescription } }) => ({
    ...state,
    spinnerDescription,
  }));
  on.addCase(types.TOGGLE_LOGO, (state, { payload }) => ({ ...state, showLogo: payload.showLogo ?? !state.showLogo }));
  on.addCase(types.AUTHENTICATION_STARTED, (state, { payload: { authenticationStarted } }) => ({
    ...state,
    authenticationStarted,
  }));
});
