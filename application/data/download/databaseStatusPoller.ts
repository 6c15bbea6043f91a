import { callIfFunc } from '../../../base/utils/CallbackUtil';
import { backgroundTimers } from '../../../device/timers';
import { log } from '../databases';
import { type ErrorCallback, GRACE_POLLS, type PollSummary, pollStatuses } from './pollStatuses';

export type ProgressCallback = (downloadedIds: readonly string[], isNoneWorking: boolean) => void;

const POLL_INTERVAL = 30_000;

interface Polling {
  readonly signum: string;
  readonly onError?: ErrorCallback;
  readonly onProgress?: ProgressCallback;
  readonly grace: { polls: number };
  timer: number;
}

let polling: Polling | undefined;
let isBusy = false;

export const isDatabaseInitInProgress = (): boolean => polling !== undefined;

/** With a summary it stops only when no request is left to wait for. */
export function clearFallbackTimer(summary?: PollSummary): void {
  if (!polling || (summary && summary.requested !== summary.ready + summary.failed)) return;
  log.debug(summary ? 'All requests has completed. Clearing timer.' : 'Clearing timer.');
  backgroundTimers.clear(polling.timer);
  polling = undefined;
}

async function tick(own: Polling): Promise<void> {
  if (isBusy) return;
  isBusy = true;
  // Somebody may stop this polling and start another one while a long download runs.
  const clear = (summary?: PollSummary) => {
    if (polling === own) clearFallbackTimer(summary);
  };
  log.debug('Checking database request status.');
  try {
    const downloaded: string[] = [];
    const summary = await pollStatuses(own.signum, downloaded, own.grace, own.onError);
    callIfFunc(own.onProgress, downloaded, summary.working === 0);
    clear(summary);
  } catch (error) {
    callIfFunc(own.onError, error);
    clear();
  } finally {
    isBusy = false;
  }
}

/** Polls for the requested databases and downloads each that is ready. Does nothing while polling runs. */
export function setUpFallbackTimer(signum: string, onError?: ErrorCallback, onProgress?: ProgressCallback): void {
  if (polling) return;
  const started: Polling = { signum, onError, onProgress, grace: { polls: GRACE_POLLS }, timer: 0 };
  started.timer = backgroundTimers.setInterval(() => void tick(started), POLL_INTERVAL);
  polling = started;
}
