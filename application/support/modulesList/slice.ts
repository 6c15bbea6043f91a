import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { ModuleDeployment } from '../../../base/session';
import { t } from '../../../base/texts';
import { standardErrorAction } from '../../signIn/firstRun/errorList';

/** A row of the list: one deployment of a module, with the module's name. */
export interface DeploymentOption extends ModuleDeployment {
  /** Whether the user's database of the module is on this phone. */
  readonly haveDb: boolean;
  /** Whether the app runs this module's code. */
  readonly current: boolean;
  /** Whether another module turned it off. */
  readonly disabled: boolean;
}

export interface ModulesListState {
  readonly currentDeployment: string;
  /** Despite its name, this is true while nothing is downloaded: only then can the user download everything. */
  readonly downloadInProgress: boolean;
  readonly isSpinnerVisible: boolean;
  /** Beside the spinner, what the app is doing. Without the spinner, how that went. */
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

/**
 * Shows or hides the spinner. If the action does not say which, it does the opposite of before. A spinner that appears
 * means that something new begins, so the old errors go.
 */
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

export const modulesListSlice = createSlice({
  name: 'modulesList',
  initialState,
  reducers: {
    SHOW_ERROR: standardErrorAction<ModulesListState>,
    LOAD_DEPLOYMENT_KEY: (state, { payload }: PayloadAction<{ currentDeployment: string }>) => ({
      ...state,
      ...payload,
    }),
    SYNC_DEPLOYMENT: (state) => ({
      ...state,
      errors: [],
      isSpinnerVisible: true,
      spinnerDescription: t('CodePush.SyncDeployment'),
    }),
    TOGGLE_SPINNER: (state, { payload }: PayloadAction<Partial<Busy>>) => toggleSpinner(state, payload),
    SPINNER_DESCRIPTION_UPDATE: (state, { payload }: PayloadAction<Busy>) => ({ ...state, ...payload }),
    DOWNLOADING_DEPLOYMENTS: (state, { payload }: PayloadAction<Partial<Busy & { downloadInProgress: boolean }>>) => ({
      ...state,
      downloadInProgress: Boolean(payload.downloadInProgress),
      isSpinnerVisible: Boolean(payload.isSpinnerVisible),
      spinnerDescription: payload.spinnerDescription || state.spinnerDescription,
      errors: payload.isSpinnerVisible ? [] : state.errors,
    }),
    REFRESHING_APPLICATIONS: (
      state,
      { payload: { errors = [], ...busy } }: PayloadAction<Busy & { errors?: readonly string[] }>,
    ) => ({ ...state, ...busy, errors }),
    TOGGLE_TEST_DEPLOYMENTS: (
      state,
      { payload: { testDeployments = !state.testDeployments } }: PayloadAction<{ testDeployments?: boolean }>,
    ) => ({ ...state, testDeployments, isSpinnerVisible: false, spinnerDescription: '' }),
    RESET_STATE: () => initialState,
    LOAD_DEPLOYMENT_OPTIONS: (state, { payload }: PayloadAction<Pick<ModulesListState, 'deploymentOptions'>>) => ({
      ...state,
      ...payload,
    }),
    HIDE_MESSAGE: (state) => (state.isSpinnerVisible ? state : { ...state, spinnerDescription: '', errors: [] }),
  },
});

export const types = modulesListSlice.actions;
