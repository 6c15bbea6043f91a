import { Logger } from '../../../base/log/Logger';
import { t } from '../../../base/texts';
import { notificationServices } from '../../frame/notifications';
import { speaksFor } from '../dispatcher/owner';
import { afterDownloads, isDownloadInProgress } from '../download/downloadDb';
import { type AtomicQuery, confirmPackages, fetchPackages, markPackagesFailed } from './atomicQueryService';
import { executeSyncPackages } from './executeSyncPackages';
import { finishProcessors, runProcessors } from './packageProcessors';

const logger = new Logger('DatabaseSyncDataSynchronizer');
const { vantorHeaderNotification } = notificationServices;

const REPEATS = 10;
const PAUSE = 1000;
const SHORTLY = 3000;

interface Trigger {
  readonly deviceId: string;
  readonly signum: string;
  readonly pinHash: string;
  readonly notify: boolean;
}

/** The packages received, or whether there was no reason to complain. */
export type FetchResult = readonly AtomicQuery[] | boolean;

let isFetching = false;
let repeatsLeft = REPEATS;
/** Somebody asked while a pass was at work. Its answer may be older than what they had heard of. */
let isAskedAgain = false;

export const isFetchInProgress = (): boolean => isFetching;

const text = (state: string) => t(`Commons.HeaderNotification.Synchronization.${state}`);

function endSequence({ notify }: Trigger, hasFailed = false): void {
  repeatsLeft = REPEATS;
  isFetching = false;
  finishProcessors();
  if (!notify) return;
  if (hasFailed) vantorHeaderNotification.showWarn(text('FailedIncoming'), SHORTLY);
  else vantorHeaderNotification.showSuccess(text('CompletedIncoming'), SHORTLY);
}

/** What waits on the server while a database comes in is not announced again. */
function fetchAfterDownloads({ deviceId, signum, pinHash, notify }: Trigger): void {
  const fetchUnlessSignedOut = () => {
    if (!speaksFor(signum.toUpperCase())) return;
    fetchSyncDataForDevice(deviceId, signum, pinHash, notify).catch((error) => logger.error(error));
  };
  // The next of several databases follows at once.
  afterDownloads(() => setTimeout(fetchUnlessSignedOut, PAUSE));
}

/** While packages come there may be more. */
function scheduleNext(trigger: Trigger): void {
  if (repeatsLeft === 0) {
    endSequence(trigger);
    return;
  }
  repeatsLeft -= 1;
  isFetching = false;
  setTimeout(() => {
    // Another trigger goes on with the sequence, and ends it.
    if (isFetching) return;
    const isBarred = isDownloadInProgress();
    if (isBarred) fetchAfterDownloads(trigger);
    // The packages would count as somebody else's, or the database they are for is being replaced.
    if (isBarred || !speaksFor(trigger.signum.toUpperCase())) endSequence(trigger);
    else fetchOnce(trigger).catch((error) => logger.error(error));
  }, PAUSE);
}

async function fetchOnce(trigger: Trigger): Promise<FetchResult> {
  const { deviceId, signum, pinHash, notify } = trigger;
  isFetching = true;
  isAskedAgain = false;
  if (notify) vantorHeaderNotification.showSuccess(text('InProgressIncoming'));
  let packages: readonly AtomicQuery[] | undefined;
  try {
    const answer = await fetchPackages(deviceId);
    runProcessors(answer);
    packages = answer.atomicQueries;
    if (!Array.isArray(packages)) {
      endSequence(trigger, true);
      return false;
    }
    logger.info(`Sync data for device ${deviceId}, number of sync packages: ${packages.length}`);
    if (packages.length === 0) {
      if (isAskedAgain) scheduleNext(trigger);
      else endSequence(trigger);
      return packages;
    }
    logger.debug(`Downloaded packages: ${packages.length}`);
    const { success, failure, isStorageFull } = await executeSyncPackages(packages, signum, pinHash);
    await confirmPackages(success);
    await markPackagesFailed(failure);
    if (isStorageFull) endSequence(trigger, true);
    else scheduleNext(trigger);
  } catch (error) {
    logger.error(error);
    endSequence(trigger, true);
  }
  return packages ?? false;
}

/** Brings the device's databases up to date with the server. */
export async function fetchSyncDataForDevice(
  deviceId: string,
  signum: string,
  pinHash: string,
  notify = true,
): Promise<FetchResult> {
  if (!signum) {
    logger.info('This operation can only be performed when logged in!');
    return false;
  }
  if (isDownloadInProgress()) {
    logger.info('Database data synchronization is paused for the duration of a new database download process.');
    fetchAfterDownloads({ deviceId, signum, pinHash, notify });
    return true;
  }
  if (isFetching) {
    logger.info(`Sync Data fetch is already in progress for device ${deviceId}`);
    isAskedAgain = true;
    return true;
  }
  return fetchOnce({ deviceId, signum, pinHash, notify });
}
