import type { AppThunk } from '../../../base/store';
import {
  checkForUpdate as check,
  createCheckForUpdateCallback as checkOnReturn,
  type UpdateCheckDone,
} from '../updates';
import { toggleSpinner, updateSpinnerDescription } from './formActions';

export { removeCheckForUpdateCallback } from '../updates';

/** Looks for newer code; the spinner of the sign-in screen tells how far it is. */
export const checkForUpdate =
  (onDone: UpdateCheckDone): AppThunk<Promise<void>> =>
  (dispatch) =>
    check(dispatch, onDone, updateSpinnerDescription, toggleSpinner);

let latest: UpdateCheckDone = () => undefined;

/** The same whenever the user comes back to the app. The newest sign-in screen is the one that goes on afterwards. */
export const createCheckForUpdateCallback =
  (onDone: UpdateCheckDone): AppThunk<Promise<void>> =>
  async (dispatch) => {
    latest = onDone;
    checkOnReturn(dispatch, (result) => latest(result), updateSpinnerDescription, toggleSpinner);
  };
