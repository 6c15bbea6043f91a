import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { WizardApp } from '../download';

/** First come the steps for the whole run, then those of each app. */
export type StepName =
  | 'welcome'
  | 'launchNotInstalled'
  | 'editionChoice'
  | 'noInternet'
  | 'error'
  | 'appDescription'
  | 'askToDownload'
  | 'downloadInProgress'
  | 'downloadFinished'
  | 'stepAppNotInstalledCorrectly';

export interface AppsWizardState {
  readonly isContentVisible: boolean;
  readonly isLoadingSpinnerVisible: boolean;
  readonly loadingSpinnerInfo: string;
  /** While there are errors, the user can only repeat the step or skip the app. */
  readonly errors: readonly string[];
  readonly warnings: readonly string[];
  readonly currentStep?: StepName;
  /** The text of the step "error". */
  readonly failure: string;
  readonly apps: readonly WizardApp[];
  readonly currentAppId?: string;
  readonly doNotShowAgain: boolean;
}

const initialState: AppsWizardState = {
  isContentVisible: true,
  isLoadingSpinnerVisible: false,
  loadingSpinnerInfo: '',
  errors: [],
  warnings: [],
  failure: '',
  apps: [],
  doNotShowAgain: false,
};

export const appsWizardSlice = createSlice({
  name: 'appsWizard',
  initialState,
  reducers: {
    SHOW_ERROR: (state, { payload }: PayloadAction<string>) => ({ ...state, errors: [...state.errors, payload] }),
    SHOW_WARNING: (state, { payload }: PayloadAction<string>) => ({ ...state, warnings: [...state.warnings, payload] }),
    CLEAR_ERRORS: (state) => ({ ...state, errors: [] }),
    CLEAR_WARNINGS: (state) => ({ ...state, warnings: [] }),
    RESET_STATE: () => initialState,
    SET_APPLICATIONS: (state, { payload }: PayloadAction<readonly WizardApp[]>) => ({ ...state, apps: payload }),
    SET_STEP: (state, { payload }: PayloadAction<StepName>) => ({ ...state, currentStep: payload }),
    SET_FAILURE: (state, { payload }: PayloadAction<string>) => ({ ...state, failure: payload }),
    SET_CURRENT_APP: (state, { payload }: PayloadAction<string>) => ({ ...state, currentAppId: payload }),
    SET_CONTENT_VISIBILITY: (state, { payload }: PayloadAction<boolean>) => ({ ...state, isContentVisible: payload }),
    /** Shows the spinner with this text, or hides it when there is none. */
    SET_LOADING_SPINNER: (state, { payload }: PayloadAction<string | undefined>) => ({
      ...state,
      isLoadingSpinnerVisible: payload !== undefined,
      loadingSpinnerInfo: payload ?? '',
    }),
    SET_DO_NOT_SHOW_AGAIN_CHECKBOX: (state, { payload }: PayloadAction<boolean>) => ({
      ...state,
      doNotShowAgain: payload,
    }),
  },
});

export const currentAppOf = ({ apps, currentAppId }: AppsWizardState): WizardApp | undefined =>
  apps.find(({ id }) => id === currentAppId);
