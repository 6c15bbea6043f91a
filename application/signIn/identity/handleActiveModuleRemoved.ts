import type { AppThunk } from '../../../base/store';
import { getControls } from '../login/formActions';
import { activeModuleRemovedPrompt } from '../whileSignedIn/activeModuleRemovedPrompt';

const CONTROLS_COME_AFTER = 500;

/** The user lost the module that they would have worked with, and stays on the sign-in screen until the restart. */
export const handleActiveModuleRemoved = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  await activeModuleRemovedPrompt(getState);
  // The sign-in that led here still has to end.
  setTimeout(() => void dispatch(getControls()), CONTROLS_COME_AFTER);
};
