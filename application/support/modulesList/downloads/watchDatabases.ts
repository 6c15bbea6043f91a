import {
  clearFallbackTimer,
  isDatabaseInitInProgress,
  setUpFallbackTimer,
  untilPollEnds,
} from '../../../data/download';
import { log } from '../common';

/** What a download run hears of the databases, its own and those of other runs. */
export interface Watcher {
  /** The download of the database begins. */
  readonly begun: (moduleId: string) => void;
  readonly failed: (moduleId: string, error: unknown) => void;
  /** After each look: what came in, and whether nothing more is to come. Answers whether the run is over. */
  readonly looked: (downloadedIds: readonly string[], isNoneWorking: boolean) => boolean;
}

/** Looks in a row that may fail, as without network, before the databases are given up: five minutes. */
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
  // A look that fails ends the polling, but not the work at the server.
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

/** Fetches the requested databases as they become ready. There is one polling for all: runs that overlap share it. */
export async function watchDatabases(signum: string, watcher: Watcher): Promise<void> {
  // A look that is under way began before the server knew of this run's requests.
  await untilPollEnds();
  if (signum !== watchedUser || !isDatabaseInitInProgress()) watchers.clear();
  // A polling that others began would report to them alone.
  if (watchers.size === 0) clearFallbackTimer();
  watchedUser = signum;
  failedLooks = 0;
  watchers.add(watcher);
  poll();
}
