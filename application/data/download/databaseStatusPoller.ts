import { config } from '../../../base/config';
import { callIfFunc } from '../../../base/utils/CallbackUtil';
import { backgroundTimers } from '../../../device/timers';
import { log } from '../databases';
import { type Absence, watchAbsence } from './absence';
import { type ErrorCallback, type PollSummary, pollStatuses } from './pollStatuses';

export type ProgressCallback = (downloadedIds: readonly string[], isNoneWorking: boolean) => void;

const POLL_INTERVAL = 30_000;
/** So many polls may see a failure before the next one gives up the requests that are still working. */
const GRACE_POLLS = 10;
/** After so many polls in a row without a good answer, about five minutes, the app stops waiting. */
const PATIENCE = 10;

interface Polling {
  readonly signum: string;
  readonly onError?: ErrorCallback;
  readonly onProgress?: ProgressCallback;
  readonly absence: Absence;
  gracePolls: number;
  /** Since the last good answer. */
  pollsInVain: number;
  timer: number;
}

let polling: Polling | undefined;
let isBusy = false;
let lastPoll: Promise<void> | undefined;

export const isDatabaseInitInProgress = (): boolean => polling !== undefined;

/** Stops the polling. With a summary it does so only if no request is left to wait for. */
export function clearFallbackTimer(summary?: PollSummary): void {
  if (!polling || (summary && summary.requested !== summary.ready + summary.failed)) return;
  log.debug(summary ? 'All requests has completed. Clearing timer.' : 'Clearing timer.');
  backgroundTimers.clear(polling.timer);
  polling.absence.end();
  polling = undefined;
}

/** Settles when no poll is at work any more. A poll that was stopped still ends the download that it has begun. */
export const untilPollEnds = async (): Promise<void> => lastPoll;

async function tick(own: Polling): Promise<void> {
  isBusy = true;
  // While a long download runs, somebody may stop this polling and start another one.
  const clear = (summary?: PollSummary) => {
    if (polling === own) clearFallbackTimer(summary);
  };
  log.debug('Checking database request status.');
  const isAway = own.absence.beginLook();
  own.pollsInVain = isAway() ? 0 : own.pollsInVain + 1;
  const isExcused = () => isAway() || own.pollsInVain < PATIENCE;
  try {
    const { summary, downloaded, postponed } = await pollStatuses({
      signum: own.signum,
      onError: own.onError,
      isLastChance: own.gracePolls <= 0,
      isWanted: () => polling === own,
      isExcused,
    });
    if (postponed === 0) own.pollsInVain = 0;
    if (summary.failed > 0) own.gracePolls -= 1;
    callIfFunc(own.onProgress, downloaded, summary.working === 0);
    clear(summary);
  } catch (error) {
    if (isExcused()) {
      log.warn(error);
      return;
    }
    callIfFunc(own.onError, error);
    clear();
  } finally {
    isBusy = false;
  }
}

/** Polls for the requested databases and downloads each that is ready. Does nothing while polling runs. */
export function setUpFallbackTimer(signum: string, onError?: ErrorCallback, onProgress?: ProgressCallback): void {
  if (polling) return;
  const absence = watchAbsence();
  const started: Polling = { signum, onError, onProgress, absence, gracePolls: GRACE_POLLS, pollsInVain: 0, timer: 0 };
  const look = () => {
    if (!isBusy) lastPoll = tick(started);
  };
  started.timer = backgroundTimers.setTimeout(() => {
    started.timer = backgroundTimers.setInterval(look, POLL_INTERVAL);
    look();
  }, config.DATABASES_FIRST_LOOK);
  polling = started;
}
