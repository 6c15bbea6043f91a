import { getStore } from '../../../../base/holders/storeHolder';
import { Logger } from '../../../../base/log/Logger';
import type { AppThunk } from '../../../../base/store';
import { t } from '../../../../base/texts';
import { Dispatcher } from '../../../data/dispatcher';
import { getDeviceId } from '../../../data/modules';
import { fetchSyncDataForDevice, setUpSyncDataNotificationHandler } from '../../../data/syncPackages';
import { isSyncAllowed } from '../../../frame/connectivity';
import { notificationServices } from '../../../frame/notifications';
import { commonDataStateActions } from '../../../frame/session';
import { OnDemandSyncWorker, type SyncHandlers } from './OnDemandSyncWorker';

const logger = new Logger('RmaCommonOnDemandSync');
const { pushClient, vantorHeaderNotification: header } = notificationServices;

const EVENT = 'DatabaseSyncData';
const SHORTLY = 3000;
const INIT_REQUIRE = 15_000;

type Reload = () => AppThunk<Promise<unknown>>;

/** The open lists, each by a key of its own: one may open above another, or take the place of its like. */
const openLists = new Map<string, Reload>();

/** What is open above a list and shows something of it. */
const followers = new Set<Reload>();

const showInProgress = () => header.showSuccess(t('OnDemandSync.SynchronizationInProgress'), undefined, true);
const showInitRequired = () => header.showWarn(t('OnDemandSync.InitRequire'), INIT_REQUIRE, true);
const showFailure = () => header.showError(t('OnDemandSync.ErrorOccured'), SHORTLY, true);

const notices: SyncHandlers = {
  onStart: showInProgress,
  onEnd: () => header.showSuccess(t('OnDemandSync.SynchronizationCompleted'), SHORTLY, true),
  onStatus: ({ inProgress, initRequire }) => {
    if (inProgress === true) showInProgress();
    if (initRequire === true) showInitRequired();
  },
};

/** Brings in what the server has for this phone. Answers whether that was allowed. */
const fetchPackages = (): AppThunk<Promise<boolean>> => async (dispatch) => {
  if (!isSyncAllowed()) {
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

let stopHearingRefusals: (() => void) | undefined;

const reloadOpenLists = (): AppThunk<Promise<unknown>> => (dispatch) =>
  Promise.all([...openLists.values(), ...followers].map((reload) => dispatch(reload())));

/** A refused order must not read as if it were still on its way. */
const onRefusal = () => void getStore()?.dispatch(reloadOpenLists());

async function onPush(): Promise<void> {
  const store = getStore();
  if (!store) return;
  if (await store.dispatch(fetchPackages())) await store.dispatch(reloadOpenLists());
  else showFailure();
}

/** What an RMA list does to stay in step with the server while it is open. */
export const listSync = {
  /** Packages that the server announces are now fetched for the lists, which then read their rows again. */
  registerListener(key: string, reload: Reload): void {
    openLists.set(key, reload);
    if (openLists.size > 1) return;
    pushClient.registerPushListener(EVENT, undefined, () => void onPush().catch((error) => logger.error(error)));
    stopHearingRefusals = Dispatcher.onRefusal(onRefusal);
    OnDemandSyncWorker.start(notices);
  },

  /** With the last list everything is as it was before the first. */
  unregisterListener(key: string): void {
    openLists.delete(key);
    if (openLists.size > 0) return;
    pushClient.deregisterPushListener(EVENT);
    setUpSyncDataNotificationHandler();
    stopHearingRefusals?.();
    OnDemandSyncWorker.stop();
    if (OnDemandSyncWorker.getSyncStatus().inProgress) header.hide();
  },

  /** Reads something again whenever the open lists are. The answer ends that. */
  follow(reload: Reload): () => void {
    followers.add(reload);
    return () => void followers.delete(reload);
  },

  /** The user's own reload: what the server has, the lists again, and the wish that it bring everything up to date. */
  fetchAllData: (): AppThunk<Promise<void>> => async (dispatch) => {
    if (!(await dispatch(fetchPackages()))) {
      showFailure();
      return;
    }
    await dispatch(reloadOpenLists());
    const { initRequire } = await OnDemandSyncWorker.requestSynchronizationAsync();
    if (initRequire) showInitRequired();
  },
};
