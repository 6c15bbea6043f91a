import { appState } from '../../../../device/appState';
import { watchAbsence } from '../../../data/download/absence';
import { log } from '../formActions';
import { isCurrent, type Run, whileCurrent } from './run';

/** A phone needs a moment after the user's return to give the app its network back, and a busy server to recover. */
const PAUSE = 5000;

interface StepOptions<Result> {
  readonly hasFailed?: (result: Result) => boolean;
  /** Where a second time does no harm, the step is tried once more after any failure. */
  readonly mayRepeat?: boolean;
}

/** Does a step of the set-up, and does it again if it failed because its user was looking at another app. */
export async function untilDone<Result>(
  run: Run,
  step: () => Promise<Result>,
  { hasFailed = () => false, mayRepeat = false }: StepOptions<Result> = {},
): Promise<Result> {
  const absence = watchAbsence();
  let triesLeft = mayRepeat ? 2 : 1;
  try {
    for (;;) {
      const isAway = absence.beginLook();
      const isFinal = () => {
        if (!isAway()) triesLeft -= 1;
        return triesLeft === 0 || !isCurrent(run);
      };
      try {
        const result = await whileCurrent(run, step());
        if (!hasFailed(result) || isFinal()) return result;
      } catch (error) {
        if (isFinal()) throw error;
        log.warn(error);
      }
      await appState.untilActive();
      await new Promise((resolve) => setTimeout(resolve, PAUSE));
    }
  } finally {
    absence.end();
  }
}
