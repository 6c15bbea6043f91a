import { InfrastructureModules } from '../../../base/holders/InfrastructureModules';
import { getStore } from '../../../base/holders/storeHolder';
import { Logger } from '../../../base/log/Logger';
import type { LoggedUser } from '../../../base/session';
import { getDeviceId } from '../../../base/utils/deviceInfo';
import { hasElapsed } from '../../../base/utils/elapsed';
import { type AppVisibility, appState } from '../../../device/appState';
import { isSyncAllowed, isSynchronizationEnabled, syncRequestAlert } from '../../frame/connectivity';
import { notificationServices } from '../../frame/notifications';
import { fetchSyncDataForDevice, isFetchInProgress } from './fetchSyncData';

const logger = new Logger('DatabaseSyncDataSynchronizer');

const EVENT = 'DatabaseSyncData';
const AFTER_PUSH = 500;
const AFTER_RESUME = 1000;
const RESUME_AT_MOST_EVERY = 30_000;

/** A fetch is about to start, or the user is being asked about one. */
let isPending = false;

function whenOnline(action: (user: LoggedUser) => unknown): void {
  const { isLoggedOnline } = InfrastructureModules.DatabaseSyncDataSynchronizer.commonDataState.actions;
  // Whoever is still setting up the phone has no PIN yet. Without a database their packages would fail for good.
  const choice = isLoggedOnline((user) => user?.pin && action(user));
  if (choice) getStore()?.dispatch(choice);
}

async function fetchFor({ signum, pin }: LoggedUser): Promise<void> {
  const deviceId = getDeviceId();
  try {
    if (await fetchSyncDataForDevice(deviceId, signum, pin)) return;
    logger.error(`Unable to fetch synchronization data for device ${deviceId}`);
  } catch (error) {
    logger.error(error);
  }
}

function fetchAfterPush(): void {
  isPending = false;
  whenOnline((user) => {
    logger.info('Logged in online: true, processing now...');
    logger.info(`No moduleInstanceId available. Fetching for device ${getDeviceId()}`);
    void fetchFor(user);
  });
}

function onPush(): void {
  if (isSyncAllowed()) {
    isPending = true;
    setTimeout(fetchAfterPush, AFTER_PUSH);
  } else if (!isFetchInProgress()) {
    isPending = true;
    syncRequestAlert(fetchAfterPush, () => {
      isPending = false;
      logger.debug('Synchronization request dismissed');
    });
  }
}

/** Fetches when the server tells of new packages. A list that takes over this event calls this again when it closes. */
export function setUpSyncDataNotificationHandler(): void {
  try {
    notificationServices.pushClient.registerPushListener(EVENT, undefined, () => whenOnline(onPush));
  } catch (error) {
    logger.error(error);
  }
}

let stopWatching: (() => void) | undefined;
let lastRun = 0;

function onVisibility(state: AppVisibility, force = false): void {
  if (state !== 'active') return;
  if (isPending) {
    logger.debug('Sync packages fetch already in progress!');
    return;
  }
  if (!hasElapsed(RESUME_AT_MOST_EVERY, lastRun)) return;
  lastRun = Date.now();
  isPending = true;
  setTimeout(() => {
    isPending = false;
    if (isSynchronizationEnabled() && (force || isSyncAllowed())) whenOnline(fetchFor);
    else logger.info('Synchronization is disabled');
  }, AFTER_RESUME);
}

export function removeSyncDataAfterResumeHandler(): void {
  stopWatching?.();
  stopWatching = undefined;
}

/** Fetches now, whatever the data limit says, and from then on whenever the user comes back to the app. */
export function setUpSyncDataAfterResumeHandler(): void {
  removeSyncDataAfterResumeHandler();
  lastRun = 0;
  stopWatching = appState.watch((state) => onVisibility(state));
  onVisibility('active', true);
}

/**
 * Fetches when a session is online again. The server may have told of changes while nobody could fetch them, and does
 * not tell again.
 */
export function fetchMissedSyncData(): void {
  if (isSyncAllowed()) whenOnline(fetchFor);
}

export const onDemandSyncDataEventHandler = (): void => whenOnline(fetchFor);
