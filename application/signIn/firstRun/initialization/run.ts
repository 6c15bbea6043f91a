import type { Navigation } from '../../../../base/navigation';
import type { AvailableApplication } from '../../../data/modules';

/** One attempt to set the phone up. Only the newest one counts. */
export interface Run {
  readonly signum: string;
  readonly navigation: Navigation;
  pinHash: string;
  modules: readonly AvailableApplication[];
  /** The modules whose database has arrived, or will never arrive. */
  readonly settled: Set<string>;
  isCodeThere: boolean;
  isFinishing: boolean;
  /** The steps that have begun. They may still be writing for a moment after the run has ended. */
  readonly work: Promise<unknown>[];
}

let current: Run | undefined;
let lastWork: Promise<unknown> = Promise.resolve();

export const isCurrent = (run: Run): boolean => run === current;

/** Thrown by a step of a run that has ended. Nobody needs to hear of it. */
export class RunEnded extends Error {
  override readonly name = 'RunEnded';
}

/** Waits for a step. If the run has ended meanwhile, it stops here, whether the step succeeded or failed. */
export async function whileCurrent<Result>(run: Run, step: Promise<Result>): Promise<Result> {
  try {
    const result = await step;
    if (isCurrent(run)) return result;
  } catch (error) {
    if (isCurrent(run)) throw error;
  }
  throw new RunEnded();
}

/** Ends a run, and cleans up once its last step is done. Answers false when it had ended already. */
export function endRun(run: Run, cleanUp?: () => Promise<unknown>): boolean {
  if (!isCurrent(run)) return false;
  current = undefined;
  lastWork = Promise.allSettled([lastWork, ...run.work]).then(cleanUp);
  return true;
}

/** Begins a run and ends the one before. The new one must wait for `untilPhoneIsFree` before it changes the phone. */
export function beginRun(signum: string, navigation: Navigation): Run {
  if (current) endRun(current);
  current = {
    signum,
    navigation,
    pinHash: '',
    modules: [],
    settled: new Set(),
    isCodeThere: false,
    isFinishing: false,
    work: [],
  };
  return current;
}

/** Waits until the steps of earlier runs have ended. They could delete what the next run stores. */
export const untilPhoneIsFree = async (): Promise<unknown> => lastWork;
