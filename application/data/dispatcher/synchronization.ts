import { Logger } from '../../../base/log/Logger';
import { callIfFunc } from '../../../base/utils/CallbackUtil';
import { batchEnded, DispatcherSynchronizer } from './DispatcherSynchronizer';
import { clearOperations, countOperationsInQueue } from './ObjectStorage';
import { offlineModeNotices } from './offlineModeNotices';

const logger = new Logger('DispatcherSynchronizer');

let current: DispatcherSynchronizer | undefined;
/** Grows with each start and stop. A start that had to wait gives way to whatever was asked for after it. */
let orders = 0;

function makeCurrent(synchronizer: DispatcherSynchronizer): DispatcherSynchronizer {
  current?.stop();
  current = synchronizer;
  return synchronizer;
}

/** Whether the timer runs; with an argument, whether it runs in that mode. */
export function isActive(background?: boolean): boolean {
  if (!current?.isActive()) return false;
  return background === undefined || current.syncInBackground === background;
}

export const inProgress = (): boolean => current?.inProgress() ?? false;

/** Puts a started synchroniser in the place of the current one, once the batch that runs has ended. */
export async function startSynchronization(
  address: string,
  background = true,
  interval?: number,
  clearFirst = false,
): Promise<void> {
  offlineModeNotices.hideOfflineMode();
  offlineModeNotices.hideOfflineModeWithDataToSend();
  if (clearFirst) clearOperations().catch((error) => logger.warn(error));
  orders += 1;
  const own = orders;
  current?.stop();
  await batchEnded();
  if (own === orders) makeCurrent(new DispatcherSynchronizer(address, interval)).start(background);
}

async function showWhatWaits(): Promise<void> {
  try {
    if ((await countOperationsInQueue()) > 0) offlineModeNotices.showOfflineModeWithDataToSend();
    else offlineModeNotices.showOfflineMode();
  } catch (error) {
    logger.warn(error);
  }
}

/** The callback runs once no batch does. */
export async function stopSynchronization(callback?: () => unknown): Promise<void> {
  orders += 1;
  current?.stop();
  void showWhatWaits();
  await batchEnded();
  callIfFunc(callback);
}

let onDemand: Promise<void> | undefined;

/** One batch now, or right after the one that runs. */
export function synchronizeOnDemand(address: string, batchSize = 10): Promise<void> {
  // Several requests made during one batch are one.
  onDemand ??= (async () => {
    await batchEnded();
    onDemand = undefined;
    const synchronizer = current?.isActive() ? current : makeCurrent(new DispatcherSynchronizer(address));
    await synchronizer.synchronize(batchSize);
  })();
  return onDemand;
}
