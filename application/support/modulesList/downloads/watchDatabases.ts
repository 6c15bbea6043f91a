import {
  clearFallbackTimer,
  isDatabaseInitInProgress,
  setUpFallbackTimer,
  untilPollEnds,
} from '../../../data/download';
import { log } from '../common';

/** A download run gets these calls for all databases, also for those of other runs. */
export interface Watcher {
  /** The download of the database begins. */
  readonly begun: (moduleId: string) => void;
  readonly failed: (moduleId: string, error: unknown) => void;
  /**
   * Called after each look, with the new databases and whether that was the last look. Answers whether the run is over.
   */
  readonly looked: (downloadedIds: readonly string[], isNoneWorking: boolean) => boolean;
}

/** After so many failed looks in a row, about five minutes, the app stops waiting for the databases. */
const PATIENCE = 10;

const watchers = new Set<Watcher>();
let watchedUser = '';
let failedLooks = 0;

function looked(downloadedIds: readonly string[], isNoneWorking: boolean): void {
  failedLooks = 0;
  for (const watcher of [...watchers]) {
    if (watcher.looked(downloadedIds, isNoneWorking)) watchers.delete(watcher);
  }
}

function lookFailed(error: unknown): void {
  log.error(error);
  failedLooks += 1;
  // A failed look has ended the polling. The server still works, so look again.
  clearFallbackTimer();
  if (failedLooks < PATIENCE) poll();
  else looked([], true);
}

function changed(error?: unknown, moduleId?: string): void {
  if (moduleId === undefined) {
    lookFailed(error);
    return;
  }
  for (const watcher of watchers) {
    if (error) watcher.failed(moduleId, error);
    else watcher.begun(moduleId);
  }
}

const poll = () => setUpFallbackTimer(watchedUser, changed, looked);

/** Fetches the requested databases as they become ready. Runs that overlap share one polling. */
export async function watchDatabases(signum: string, watcher: Watcher): Promise<void> {
  // Wait for a look that is under way: it began before the server knew what this run requests.
  await untilPollEnds();
  if (signum !== watchedUser || !isDatabaseInitInProgress()) watchers.clear();
  // Stop a polling that others have begun: it would not report to this run.
  if (watchers.size === 0) clearFallbackTimer();
  watchedUser = signum;
  failedLooks = 0;
  watchers.add(watcher);
  poll();
}
