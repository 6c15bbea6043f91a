import { appState } from '../../../../device/appState';
import { watchAbsence } from '../../../data/download/absence';
import { log } from '../formActions';
import { isCurrent, type Run, whileCurrent } from './run';

/** After the user's return, a phone needs a moment to give the app its network back. */
const NETWORK_RETURNS_IN = 3000;

const untilInFront = () =>
  new Promise<void>((resolve) => {
    if (appState.current() !== 'background') return resolve();
    const stop = appState.watch((state) => {
      if (state === 'background') return;
      stop();
      resolve();
    });
  });

/** Does a step of the set-up, and does it again if it failed because its user was looking at another app. */
export async function untilDone<Result>(
  run: Run,
  step: () => Promise<Result>,
  hasFailed: (result: Result) => boolean = () => false,
): Promise<Result> {
  const absence = watchAbsence();
  try {
    for (;;) {
      const isExcused = absence.beginLook();
      const isFinal = () => !isExcused() || !isCurrent(run);
      try {
        const result = await whileCurrent(run, step());
        if (!hasFailed(result) || isFinal()) return result;
      } catch (error) {
        if (isFinal()) throw error;
        log.warn(error);
      }
      await untilInFront();
      await new Promise((resolve) => setTimeout(resolve, NETWORK_RETURNS_IN));
    }
  } finally {
    absence.end();
  }
}
