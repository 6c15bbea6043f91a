import { getStore } from '../../../../base/holders/storeHolder';
import { Logger } from '../../../../base/log/Logger';
import type { AppThunk } from '../../../../base/store';
import { t } from '../../../../base/texts';
import { isOffline } from '../../../../base/utils/CallbackUtil';
import { getDeviceId } from '../../../data/modules';
import { tellOfServerChange } from '../../../data/serverChanges';
import { fetchSyncDataForDevice, setUpSyncDataNotificationHandler } from '../../../data/syncPackages';
import { isSyncAllowed, isSynchronizationEnabled } from '../../../frame/connectivity';
import { notificationServices } from '../../../frame/notifications';
import { commonDataStateActions } from '../../../frame/session';
import { OnDemandSyncWorker, type SyncHandlers } from './OnDemandSyncWorker';

const logger = new Logger('RmaCommonOnDemandSync');
const { pushClient, vantorHeaderNotification: header } = notificationServices;

const EVENT = 'DatabaseSyncData';
const SHORTLY = 3000;
const INIT_REQUIRE = 15_000;

/** The keys of the open lists. There may be several: one can lie above another, or be about to replace it. */
const openLists = new Set<string>();

const showInProgress = () => header.showSuccess(t('OnDemandSync.SynchronizationInProgress'), undefined, true);
const showInitRequired = () => header.showWarn(t('OnDemandSync.InitRequire'), INIT_REQUIRE, true);
const showFailure = () => header.showError(t('OnDemandSync.ErrorOccured'), SHORTLY, true);

const notices: SyncHandlers = {
  onStart: showInProgress,
  onEnd: () => header.showSuccess(t('OnDemandSync.SynchronizationCompleted'), SHORTLY, true),
  onStatus: ({ inProgress, initRequire }, before) => {
    if (inProgress === true) showInProgress();
    if (initRequire === true) showInitRequired();
    else if (before.initRequire === true && !inProgress) header.hide();
  },
};

/** Fetches what the server has for this phone. Answers whether the settings allow that. */
const fetchPackages = (): AppThunk<Promise<boolean>> => async (dispatch) => {
  // Without network, the kind of connection does not matter.
  if (isOffline() ? !isSynchronizationEnabled() : !isSyncAllowed()) {
    logger.info('Synchronization is disabled');
    return false;
  }
  await dispatch(
    commonDataStateActions.isLoggedOnline(async ({ signum, pin }) => {
      const deviceId = getDeviceId();
      const fetched = await fetchSyncDataForDevice(deviceId, signum, pin).catch((error) => logger.warn(error));
      if (!fetched) logger.warn(`Unable to fetch synchronization data for module ${deviceId}`);
    }),
  );
  return true;
};

async function onPush(): Promise<void> {
  if (!(await getStore()?.dispatch(fetchPackages()))) showFailure();
}

/** Keeps the open RMA lists in step with the server. */
export const listSync = {
  /** While lists are open, they fetch the packages that the server announces. */
  registerListener(key: string): void {
    openLists.add(key);
    if (openLists.size > 1) return;
    pushClient.registerPushListener(EVENT, undefined, () => void onPush().catch((error) => logger.error(error)));
    OnDemandSyncWorker.start(notices);
  },
  /** When the last list closes, the app's usual handler fetches the packages again. */
  unregisterListener(key: string): void {
    openLists.delete(key);
    if (openLists.size > 0) return;
    pushClient.deregisterPushListener(EVENT);
    setUpSyncDataNotificationHandler();
    if (OnDemandSyncWorker.getSyncStatus().inProgress) header.hide();
    OnDemandSyncWorker.stop();
  },
  /** The user's reload: fetches packages, has the lists read again, and asks the server to synchronise everything. */
  fetchAllData: (): AppThunk<Promise<void>> => async (dispatch) => {
    if (!(await dispatch(fetchPackages()))) {
      showFailure();
      return;
    }
    tellOfServerChange();
    const { initRequire } = await OnDemandSyncWorker.requestSynchronizationAsync();
    if (initRequire) showInitRequired();
  },
};
