import { type AppDispatch, type AppThunk, sliceOf } from '../../../base/store';
import { noteUser } from '../../frame/session/signedInUser';
import { dispatchWhile } from '../../frame/slices/useOpening';
import { modulesListSlice, types } from './slice';

const MESSAGE_TIME = 10_000;

let hiding: ReturnType<typeof setTimeout> | undefined;

/** Stops the timer of an older message: it would hide the new one too early. */
const keepMessages = () => clearTimeout(hiding);

let isUserAway = false;

function hideMessageTimeout(dispatch: AppDispatch, delay = MESSAGE_TIME): void {
  keepMessages();
  if (isUserAway) return;
  hiding = setTimeout(() => dispatch(types.HIDE_MESSAGE()), delay);
}

/** The user leaves the screen and has read its messages. New ones wait until they return. */
function holdMessages(dispatch: AppDispatch): void {
  keepMessages();
  dispatch(types.HIDE_MESSAGE());
  isUserAway = true;
}

function releaseMessages(): void {
  isUserAway = false;
}

/**
 * Lets a deed change what the list shows until its user signs out. It may go on after that, and the next user would read
 * what it says, wait for a spinner that nobody ends, or lose their own.
 */
export const untilSignOut =
  <Result>(deed: AppThunk<Result>): AppThunk<Result> =>
  (dispatch, getState) =>
    deed(dispatchWhile({ dispatch, getState }, noteUser()), getState, undefined);

/** Shows what the app is doing, with a spinner. */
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
