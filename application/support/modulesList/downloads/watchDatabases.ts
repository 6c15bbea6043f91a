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

const watchers = new Set<Watcher>();
let watchedUser = '';

function looked(downloadedIds: readonly string[], isNoneWorking: boolean): void {
  for (const watcher of [...watchers]) {
    if (watcher.looked(downloadedIds, isNoneWorking)) watchers.delete(watcher);
  }
}

function changed(error?: unknown, moduleId?: string): void {
  if (moduleId === undefined) {
    // The polling has ended.
    log.error(error);
    looked([], true);
    return;
  }
  for (const watcher of watchers) {
    if (error) watcher.failed(moduleId, error);
    else watcher.begun(moduleId);
  }
}

/** Fetches the requested databases as they become ready. Runs that overlap share one polling. */
export async function watchDatabases(signum: string, watcher: Watcher): Promise<void> {
  // Wait for a look that is under way: it began before the server knew what this run requests.
  await untilPollEnds();
  if (signum !== watchedUser || !isDatabaseInitInProgress()) watchers.clear();
  watchedUser = signum;
  watchers.add(watcher);
  // Stop a polling that others have begun: it may not report to this run, or may soon lose its patience.
  clearFallbackTimer();
  setUpFallbackTimer(signum, changed, looked);
}
