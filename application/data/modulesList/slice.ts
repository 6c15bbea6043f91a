import { createAction, createReducer } from '@reduxjs/toolkit';
import type { ModuleDeployment } from '../../../base/session';
import { t } from '../../../base/texts';
import { commonDataStateTypes } from '../../frame/session/slice';
import { standardErrorAction } from '../../signIn/firstRun/errorList';

export const NAME = 'modulesList';

/** A row of the list: one deployment of a module, under the module's name. */
export interface DeploymentOption extends ModuleDeployment {
  /** The user's database of the module is on this phone. */
  readonly haveDb: boolean;
  /** The app runs its code. */
  readonly current: boolean;
  /** Another module turned it off. */
  readonly disabled: boolean;
}

export interface ModulesListState {
  readonly currentDeployment: string;
  /** The list may start a download of everything. */
  readonly downloadInProgress: boolean;
  readonly isSpinnerVisible: boolean;
  /** What the app is doing, and once the spinner is gone, what came of it. */
  readonly spinnerDescription: string;
  readonly testDeployments: boolean;
  readonly deploymentOptions: readonly DeploymentOption[];
  readonly errors: readonly string[];
}

const initialState: ModulesListState = {
  currentDeployment: '',
  downloadInProgress: true,
  isSpinnerVisible: false,
  spinnerDescription: '',
  testDeployments: false,
  deploymentOptions: [],
  errors: [],
};

type Busy = Pick<ModulesListState, 'isSpinnerVisible' | 'spinnerDescription'>;

const action = <Payload = undefined>(name: string) => createAction<Payload>(`${NAME}/${name}`);

export const types = {
  SHOW_ERROR: action<{ errorMsg?: string }>('SHOW_ERROR'),
  LOAD_DEPLOYMENT_KEY: action<{ currentDeployment: string }>('LOAD_DEPLOYMENT_KEY'),
  SYNC_DEPLOYMENT: action('SYNC_DEPLOYMENT'),
  TOGGLE_SPINNER: action<Partial<Busy>>('TOGGLE_SPINNER'),
  SPINNER_DESCRIPTION_UPDATE: action<Busy>('SPINNER_DESCRIPTION_UPDATE'),
  DOWNLOADING_DEPLOYMENTS: action<Partial<Busy & { downloadInProgress: boolean }>>('DOWNLOADING_DEPLOYMENTS'),
  REFRESHING_APPLICATIONS: action<Busy & { errors?: readonly string[] }>('REFRESHING_APPLICATIONS'),
  TOGGLE_TEST_DEPLOYMENTS: action<{ testDeployments?: boolean }>('TOGGLE_TEST_DEPLOYMENTS'),
  RESET_STATE: action('RESET_STATE'),
  LOAD_DEPLOYMENT_OPTIONS: action<Pick<ModulesListState, 'deploymentOptions'>>('LOAD_DEPLOYMENT_OPTIONS'),
  HIDE_MESSAGE: action('HIDE_MESSAGE'),
};

/** Without a visibility the spinner flips. One that comes up begins something new, so it clears the errors. */
function toggleSpinner(state: ModulesListState, { isSpinnerVisible, spinnerDescription }: Partial<Busy>) {
  const wasVisible = state.isSpinnerVisible;
  const errors = !wasVisible && isSpinnerVisible !== false ? [] : state.errors;
  if (isSpinnerVisible === undefined) {
    return { ...state, errors, isSpinnerVisible: !wasVisible, spinnerDescription: spinnerDescription ?? '' };
  }
  if (isSpinnerVisible !== wasVisible) {
    return { ...state, errors, isSpinnerVisible, spinnerDescription: spinnerDescription ?? state.spinnerDescription };
  }
  return spinnerDescription ? { ...state, spinnerDescription } : state;
}

export const reducer = createReducer<ModulesListState>(initialState, (on) => {
  on.addCase(types.SHOW_ERROR, standardErrorAction);
  on.addCase(types.LOAD_DEPLOYMENT_KEY, (state, { payload }) => ({ ...state, ...payload }));
  on.addCase(types.SYNC_DEPLOYMENT, (state) => ({
    ...state,
    errors: [],
    isSpinnerVisible: true,
    spinnerDescription: t('CodePush.SyncDeployment'),
  }));
  on.addCase(types.TOGGLE_SPINNER, (state, { payload }) => toggleSpinner(state, payload));
  on.addCase(types.SPINNER_DESCRIPTION_UPDATE, (state, { payload }) => ({ ...state, ...payload }));
  on.addCase(types.DOWNLOADING_DEPLOYMENTS, (state, { payload }) => ({
    ...state,
    downloadInProgress: Boolean(payload.downloadInProgress),
    isSpinnerVisible: Boolean(payload.isSpinnerVisible),
    spinnerDescription: payload.spinnerDescription || state.spinnerDescription,
    errors: payload.isSpinnerVisible ? [] : state.errors,
  }));
  on.addCase(types.REFRESHING_APPLICATIONS, (state, { payload: { errors = [], ...busy } }) => ({
    ...state,
    ...busy,
    errors,
  }));
  on.addCase(types.TOGGLE_TEST_DEPLOYMENTS, (state, { payload: { testDeployments = !state.testDeployments } }) => ({
    ...state,
    testDeployments,
    isSpinnerVisible: false,
    spinnerDescription: '',
  }));
  on.addCase(types.RESET_STATE, () => initialState);
  // The next user has other modules, and nothing to do with what came of these.
  on.addCase(commonDataStateTypes.RESET_AFTER_LOGOUT, () => initialState);
  on.addCase(types.LOAD_DEPLOYMENT_OPTIONS, (state, { payload }) => ({ ...state, ...payload }));
  on.addCase(types.HIDE_MESSAGE, (state) =>
    state.isSpinnerVisible ? state : { ...state, spinnerDescription: '', errors: [] },
  );
});
