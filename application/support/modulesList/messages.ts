import { type AppDispatch, type AppThunk, sliceOf } from '../../../base/store';
import { modulesListSlice, types } from './slice';

const MESSAGE_TIME = 10_000;

let hiding: ReturnType<typeof setTimeout> | undefined;

/** What is said now must not vanish because something older was due to. */
const keepMessages = () => clearTimeout(hiding);

let isUserAway = false;

function hideMessageTimeout(dispatch: AppDispatch, delay = MESSAGE_TIME): void {
  keepMessages();
  if (isUserAway) return;
  hiding = setTimeout(() => dispatch(types.HIDE_MESSAGE()), delay);
}

/** The user leaves, and has read what is there. What comes from now on waits for them. */
function holdMessages(dispatch: AppDispatch): void {
  keepMessages();
  dispatch(types.HIDE_MESSAGE());
  isUserAway = true;
}

function releaseMessages(): void {
  isUserAway = false;
}

/** Says how far the app is, which brings the spinner up. */
const spinnerDescription =
  (text: string): AppThunk =>
  (dispatch, getState) => {
    keepMessages();
    const { isSpinnerVisible } = sliceOf(getState(), modulesListSlice);
    const isBusy = text !== '' || isSpinnerVisible;
    dispatch(types.SPINNER_DESCRIPTION_UPDATE({ spinnerDescription: text, isSpinnerVisible: isBusy }));
  };

function showError(errorMsg: string) {
  keepMessages();
  return types.SHOW_ERROR({ errorMsg });
}

function toggleSpinner(isSpinnerVisible?: boolean, text?: string) {
  keepMessages();
  return types.TOGGLE_SPINNER({ isSpinnerVisible, spinnerDescription: text });
}

function toggleTestDeployments() {
  keepMessages();
  return types.TOGGLE_TEST_DEPLOYMENTS({});
}

function resetState() {
  keepMessages();
  return types.RESET_STATE();
}

export const modulesListUiActions = {
  hideMessageTimeout,
  holdMessages,
  releaseMessages,
  spinnerDescription,
  showError,
  toggleSpinner,
  toggleTestDeployments,
  resetState,
};
