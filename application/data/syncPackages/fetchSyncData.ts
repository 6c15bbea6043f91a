import { getStore } from '../../../base/holders/storeHolder';
import { Logger } from '../../../base/log/Logger';
import { t } from '../../../base/texts';
import { keepTrying } from '../../../base/utils/keepTrying';
import { isSyncAllowed } from '../../frame/connectivity';
import { notificationServices } from '../../frame/notifications';
import { speaksFor } from '../../frame/session/signedInUser';
import { databaseName, isSuccessorExpected } from '../databases';
import { forgetSettled } from '../dispatcher/unsettled';
import { afterDownloads, isDownloadInProgress } from '../download/downloadDb';
import { tellOfServerChange } from '../serverChanges';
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

/** The packages received, or else whether all is well. */
export type FetchResult = readonly AtomicQuery[] | boolean;

interface Waiting extends Trigger {
  readonly answer: (result: FetchResult) => void;
}

let isFetching = false;
/** The header says that something comes in. Whoever ends the sequence also says that it has ended. */
let isAnnounced = false;
let repeatsLeft = REPEATS;
/** They asked while a pass was at work. They get the next answer: this one may lack the change they had heard of. */
const waiting: Waiting[] = [];

export const isFetchInProgress = (): boolean => isFetching;

const text = (state: string) => t(`Commons.HeaderNotification.Synchronization.${state}`);

/** Each try costs data. Whoever leaves the app to make room on the phone comes back to it, and that fetches at once. */
const retries = keepTrying(600_000);

/** The server does not announce again what a failed fetch has left there. The user has heard of the failure. */
function retryLater(trigger: Trigger): void {
  const { deviceId, signum, pinHash } = trigger;
  retries.later(() => {
    // If the session comes back later, that fetches by itself.
    const isOnline = getStore()?.getState().commonDataState.isLoggedOnline;
    if (!isOnline || !speaksFor(signum.toUpperCase())) return;
    if (!isSyncAllowed()) retryLater(trigger);
    else fetchSyncDataForDevice(deviceId, signum, pinHash, false).catch((error) => logger.error(error));
  });
}

function endSequence(trigger: Trigger, hasFailed = false): void {
  if (hasFailed) retryLater(trigger);
  else retries.stop();
  repeatsLeft = REPEATS;
  isFetching = false;
  finishProcessors();
  for (const { answer } of waiting.splice(0)) answer(!hasFailed);
  if (!isAnnounced) return;
  isAnnounced = false;
  if (hasFailed) vantorHeaderNotification.showWarn(text('FailedIncoming'), SHORTLY);
  else vantorHeaderNotification.showSuccess(text('CompletedIncoming'), SHORTLY);
}

/** The server does not announce again what came while a database was downloaded. */
function fetchAfterDownloads({ deviceId, signum, pinHash, notify }: Trigger): void {
  const fetchUnlessSignedOut = () => {
    if (!speaksFor(signum.toUpperCase())) return;
    fetchSyncDataForDevice(deviceId, signum, pinHash, notify).catch((error) => logger.error(error));
  };
  // If there are several databases, the next download begins within this pause.
  afterDownloads(() => setTimeout(fetchUnlessSignedOut, PAUSE));
}

/** As long as packages come, there may be more. */
function scheduleNext(last: Trigger): void {
  // Whoever waits begins a sequence of their own. They may be another user.
  const trigger = waiting.at(-1) ?? last;
  if (trigger !== last) repeatsLeft = REPEATS;
  if (repeatsLeft === 0) {
    endSequence(trigger);
    return;
  }
  repeatsLeft -= 1;
  isFetching = false;
  setTimeout(() => {
    // Another trigger goes on with the sequence, and will end it.
    if (isFetching) return;
    const isBarred = isDownloadInProgress();
    if (isBarred) fetchAfterDownloads(trigger);
    // The packages would count as another user's, or their database is being replaced.
    if (isBarred || !speaksFor(trigger.signum.toUpperCase())) endSequence(trigger);
    else fetchOnce(trigger).catch((error) => logger.error(error));
  }, PAUSE);
}

/** Answers whether there is reason to look again. */
async function runPackages(packages: readonly AtomicQuery[], trigger: Trigger): Promise<boolean> {
  logger.debug(`Downloaded packages: ${packages.length}`);
  const { signum, pinHash } = trigger;
  const { success, failure, isInterrupted, replaced } = await executeSyncPackages(packages, signum, pinHash);
  if (success.length > 0) {
    tellOfServerChange();
    await forgetSettled();
  }
  await confirmPackages(success);
  await markPackagesFailed(failure);
  if (isInterrupted) throw new Error('The storage failed. The packages that met it come again');
  const isStillExpected = (moduleId: string) => isSuccessorExpected(databaseName(signum.toUpperCase(), moduleId));
  if (replaced.some(isStillExpected)) fetchAfterDownloads(trigger);
  return success.length > 0 || failure.length > 0 || !replaced.every(isStillExpected);
}

async function pass(trigger: Trigger): Promise<FetchResult> {
  let packages: readonly AtomicQuery[] | undefined;
  try {
    const answer = await fetchPackages(trigger.deviceId);
    runProcessors(answer);
    packages = answer.atomicQueries;
    if (!Array.isArray(packages)) {
      endSequence(trigger, true);
      return false;
    }
    logger.info(`Sync data for device ${trigger.deviceId}, number of sync packages: ${packages.length}`);
    const isMoreLikely = packages.length > 0 && (await runPackages(packages, trigger));
    if (isMoreLikely || waiting.length > 0) scheduleNext(trigger);
    else endSequence(trigger);
  } catch (error) {
    logger.error(error);
    endSequence(trigger, true);
  }
  return packages ?? false;
}

async function fetchOnce(trigger: Trigger): Promise<FetchResult> {
  isFetching = true;
  const answered = waiting.splice(0);
  if (trigger.notify) {
    isAnnounced = true;
    vantorHeaderNotification.showSuccess(text('InProgressIncoming'));
  }
  const result = await pass(trigger);
  for (const { answer } of answered) answer(result);
  return result;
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
    return new Promise((answer) => waiting.push({ deviceId, signum, pinHash, notify, answer }));
  }
  return fetchOnce({ deviceId, signum, pinHash, notify });
}
