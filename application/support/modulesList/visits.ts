import { type AppThunk, sliceOf } from '../../../base/store';
import { t } from '../../../base/texts';
import { log } from './common';
import { loadApplicationsOptions } from './list';
import { modulesListUiActions } from './messages';
import { modulesListSlice } from './slice';

const { hideMessageTimeout, holdMessages, releaseMessages, showError, toggleSpinner } = modulesListUiActions;

/** Downloads go on while the user is elsewhere. When they return, this shows the messages that came meanwhile. */
export const enterList = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { isSpinnerVisible: isBusy, errors } = sliceOf(getState(), modulesListSlice);
  releaseMessages();
  try {
    // Without a spinner when there are errors, since it would clear them.
    await dispatch(loadApplicationsOptions(errors.length === 0));
  } catch (error) {
    log.error(error);
    dispatch(showError(t('CodePush.SynchronizeApplicationsError')));
  }
  dispatch(toggleSpinner(false));
  if (!isBusy) hideMessageTimeout(dispatch);
};

export const leaveList = (): AppThunk => (dispatch) => holdMessages(dispatch);
