import { Logger } from '../../../base/log/Logger';
import { callIfFunc } from '../../../base/utils/CallbackUtil';
import { batchEnded, DispatcherSynchronizer } from './DispatcherSynchronizer';
import { clearOperations, countOperationsInQueue } from './ObjectStorage';
import { offlineModeNotices } from './offlineModeNotices';

const logger = new Logger('DispatcherSynchronizer');

let current: DispatcherSynchronizer | undefined;
/** A start that had to wait does nothing if another start or stop came after it. */
let startsAndStops = 0;

function makeCurrent(synchronizer: DispatcherSynchronizer): DispatcherSynchronizer {
  current?.stop();
  current = synchronizer;
  return synchronizer;
}

/** Whether the timer runs. With an argument: whether it runs in that mode. */
export function isActive(background?: boolean): boolean {
  if (!current?.isActive()) return false;
  return background === undefined || current.syncInBackground === background;
}

export const inProgress = (): boolean => current?.inProgress() ?? false;

/** Waits until the running batch has ended, then starts a new synchroniser in the place of the current one. */
export async function startSynchronization(
  address: string,
  background = true,
  interval?: number,
  clearFirst = false,
): Promise<void> {
  offlineModeNotices.hideOfflineMode();
  offlineModeNotices.hideOfflineModeWithDataToSend();
  if (clearFirst) clearOperations().catch((error) => logger.warn(error));
  startsAndStops += 1;
  const own = startsAndStops;
  current?.stop();
  await batchEnded();
  if (own === startsAndStops) makeCurrent(new DispatcherSynchronizer(address, interval)).start(background);
}

async function showWhatWaits(): Promise<void> {
  const own = startsAndStops;
  try {
    const isAnyWaiting = (await countOperationsInQueue()) > 0;
    // Another start has hidden the notice meanwhile, or another stop shows it.
    if (own !== startsAndStops) return;
    if (isAnyWaiting) offlineModeNotices.showOfflineModeWithDataToSend();
    else offlineModeNotices.showOfflineMode();
  } catch (error) {
    logger.warn(error);
  }
}

/** Calls back when no batch is running any more. */
export async function stopSynchronization(callback?: () => unknown): Promise<void> {
  startsAndStops += 1;
  current?.stop();
  void showWhatWaits();
  await batchEnded();
  callIfFunc(callback);
}

let onDemand: Promise<void> | undefined;

/** Sends one batch now, or right after the one that is running. */
export function synchronizeOnDemand(address: string, batchSize = 10): Promise<void> {
  // Several requests during one batch lead to one more batch.
  onDemand ??= (async () => {
    await batchEnded();
    onDemand = undefined;
    const synchronizer = current?.isActive() ? current : makeCurrent(new DispatcherSynchronizer(address));
    await synchronizer.synchronize(batchSize);
  })();
  return onDemand;
}
