import type { AppThunk } from '../../../../base/store';
import { clearFallbackTimer, untilPollEnds } from '../../../data/download';
import { Initialization } from '../../loading/Initialization';
import { setIsFirstAppRun } from '../../login/formActions';
import { log, showError, toggleSpinner } from '../formActions';
import { firstAppRunTypes as types } from '../slice';
import { isConnectionLost, removeOnConnectionChangeHandler, showCutOff } from './connectivity';
import { criticalMessage } from './messages';
import { endRun, isCurrent, type Run } from './run';

/** Ends a run and removes from the phone what it stored. Answers false when it had ended already. */
export const stopAndRollBack =
  (run: Run): AppThunk<boolean> =>
  (dispatch) => {
    if (!isCurrent(run)) return false;
    clearFallbackTimer();
    endRun(run, async () => {
      await untilPollEnds();
      await Initialization.rollback(run.signum, run.modules);
    });
    dispatch(toggleSpinner(false));
    dispatch(setIsFirstAppRun(true));
    dispatch(types.SHOW_BACK_TO_LOGIN());
    return true;
  };

/** Ends a run that cannot succeed, and says why. */
export const fail =
  (run: Run, error: unknown): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (!dispatch(stopAndRollBack(run))) return;
    log.error(error);
    if (await isConnectionLost()) {
      dispatch(showCutOff());
      return;
    }
    dispatch(showError(criticalMessage(error, run.modules)));
    removeOnConnectionChangeHandler();
  };
