import { type AppThunk, sliceOf } from '../../../base/store';
import { t } from '../../../base/texts';
import { log } from './common';
import { loadApplicationsOptions } from './list';
import { modulesListUiActions } from './messages';
import { modulesListSlice } from './slice';

const { hideMessageTimeout, holdMessages, releaseMessages, showError, toggleSpinner } = modulesListUiActions;

/** A download goes on while the user is elsewhere. What it had to say stands there when they come back. */
export const enterList = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { isSpinnerVisible: isBusy, errors } = sliceOf(getState(), modulesListSlice);
  releaseMessages();
  try {
    // A spinner that comes up clears the errors.
    await dispatch(loadApplicationsOptions(errors.length === 0));
  } catch (error) {
    log.error(error);
    dispatch(showError(t('CodePush.SynchronizeApplicationsError')));
  }
  dispatch(toggleSpinner(false));
  if (!isBusy) hideMessageTimeout(dispatch);
};

export const leaveList = (): AppThunk => (dispatch) => holdMessages(dispatch);
