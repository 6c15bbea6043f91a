import { checkFreeSpace, firstAppRunFormActions, firstAppRunUiActions, resetState } from './formActions';
import { navigateAfterInit, navigateToFeedback } from './initialization/completeFirstRun';
import { removeOnConnectionChangeHandler, setOnConnectionChangeHandler } from './initialization/connectivity';
import { initApplication } from './initialization/initApplication';
import { initDevice } from './initialization/initDevice';

export const firstAppRunActions = {
  ...firstAppRunUiActions,
  ...firstAppRunFormActions,
  resetState,
  checkFreeSpace,
  initApplication,
  initDevice,
  setOnConnectionChangeHandler,
  removeOnConnectionChangeHandler,
  navigateAfterInit,
  navigateToFeedback,
};
