import type { AppThunk } from '../../../base/store';
import { getControls } from '../login/formActions';
import { activeModuleRemovedPrompt } from '../whileSignedIn/activeModuleRemovedPrompt';

const CONTROLS_COME_AFTER = 500;

/** The user lost the module that they work with. They stay on the sign-in screen until the app restarts. */
export const handleActiveModuleRemoved = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  await activeModuleRemovedPrompt(getState);
  // Wait until the sign-in that called this has ended.
  setTimeout(() => void dispatch(getControls()), CONTROLS_COME_AFTER);
};
