import type { Navigation } from '../../../../base/navigation';
import type { AvailableApplication } from '../../../data/modules';

/** One attempt to set the phone up. Only the newest one counts. */
export interface Run {
  readonly signum: string;
  readonly navigation: Navigation;
  pinHash: string;
  modules: readonly AvailableApplication[];
  /** The modules whose database is on the phone, or will not come. */
  readonly settled: Set<string>;
  isCodeThere: boolean;
  isFinishing: boolean;
  /** Its work on the phone, which may go on for a moment after its end. */
  readonly work: Promise<unknown>[];
}

let current: Run | undefined;
let lastWork: Promise<unknown> = Promise.resolve();

export const isCurrent = (run: Run): boolean => run === current;

/** What a run goes on with after its end. Nobody needs to hear of it. */
export class RunEnded extends Error {
  override readonly name = 'RunEnded';
}

/** Waits for a step. A run that ended meanwhile goes no further, whatever came of the step. */
export async function whileCurrent<Result>(run: Run, step: Promise<Result>): Promise<Result> {
  try {
    const result = await step;
    if (isCurrent(run)) return result;
  } catch (error) {
    if (isCurrent(run)) throw error;
  }
  throw new RunEnded();
}

/** Ends a run, and cleans up once its last step is done. False when it had ended already. */
export function endRun(run: Run, cleanUp?: () => Promise<unknown>): boolean {
  if (!isCurrent(run)) return false;
  current = undefined;
  lastWork = Promise.allSettled([lastWork, ...run.work]).then(cleanUp);
  return true;
}

/** Takes the place of the run before. The new one must not touch the phone before `untilPhoneIsFree`. */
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

/** Settles once nothing is left at work of earlier runs: they would remove what the next one makes. */
export const untilPhoneIsFree = async (): Promise<unknown> => lastWork;
