import type { AppThunk } from '../../../base/store';
import {
  checkForUpdate as check,
  createCheckForUpdateCallback as checkOnReturn,
  type UpdateCheckDone,
} from '../updates';
import { toggleSpinner, updateSpinnerDescription } from './formActions';

export { removeCheckForUpdateCallback } from '../updates';

/** Looks for newer code. The spinner of the sign-in screen shows the progress. */
export const checkForUpdate =
  (onDone: UpdateCheckDone): AppThunk<Promise<void>> =>
  (dispatch) =>
    check(dispatch, onDone, updateSpinnerDescription, toggleSpinner);

let latest: UpdateCheckDone = () => undefined;

/** Looks again each time the user comes back to the app. Afterwards the newest sign-in screen continues. */
export const createCheckForUpdateCallback =
  (onDone: UpdateCheckDone): AppThunk<Promise<void>> =>
  async (dispatch) => {
    latest = onDone;
    checkOnReturn(dispatch, (result) => latest(result), updateSpinnerDescription, toggleSpinner);
  };
