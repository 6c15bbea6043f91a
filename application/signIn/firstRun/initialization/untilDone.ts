import { appState } from '../../../../device/appState';
import { watchAbsence } from '../../../data/download/absence';
import { isAskedToSignIn } from '../../../frame/requests/requestLogin';
import { log } from '../formActions';
import { isCurrent, type Run, whileCurrent } from './run';

/** A phone needs a moment after the user's return to give the app its network back, and a busy server to recover. */
const PAUSE = 5000;

/**
 * Does a step of the set-up, and once more if it fails: the server may have been busy for a moment. A failure while the
 * user was looking at another app does not count. Whoever has to sign in again begins anew.
 */
export async function untilDone<Result>(
  run: Run,
  step: () => Promise<Result>,
  hasFailed: (result: Result) => boolean = () => false,
): Promise<Result> {
  const absence = watchAbsence();
  let triesLeft = 2;
  try {
    for (;;) {
      const isAway = absence.beginLook();
      // Called once for each failure, which it counts.
      const givesUp = () => {
        if (!isAway()) triesLeft -= 1;
        return triesLeft === 0 || isAskedToSignIn() || !isCurrent(run);
      };
      try {
        const result = await whileCurrent(run, step());
        if (!hasFailed(result) || givesUp()) return result;
      } catch (error) {
        if (givesUp()) throw error;
        log.warn(error);
      }
      await appState.untilActive();
      await new Promise((resolve) => setTimeout(resolve, PAUSE));
    }
  } finally {
    absence.end();
  }
}
