import { Logger } from '../../../../base/log/Logger';
import { recurringLog } from '../../../../base/log/recurringLog';
import { getActiveModuleId, getDeviceId } from '../../../data/modules';
import { getFsmUserAsync } from '../core/RmaManager';
import { OnDemandSyncService, type OnDemandSyncStatus } from './OnDemandSyncService';

const logger = new Logger('OnDemandSyncWorker');
const checks = recurringLog(logger, 'OnDemandSyncWorker');

const INTERVAL = 10_000;
const VERSION = 2;

const TABLES = [
  'REQUEST',
  'REQUEST_EVENT',
  'REQUEST_LINE',
  'PART',
  'REQUEST_CONTACT',
  'CONTACT',
  'SHIPMENT',
  'PART_NEED',
  'RECEIVING',
  'PLACE',
  'PLACE_ADDRESS',
  'PLACE_NOTE',
  'ADDRESS',
  'COUNTRY',
  'STATE_PROV',
  'TOLVA_CSUL_PLACES',
  'TOLVA_CSUL_PARTS',
  'TOLVA_WEXAX_RR_PREFERENCE_RULE',
  'TOLVA_WEXAX_CONFIG_RULE',
  'TOLVA_RMA_PICKUP',
];

/** The result of a request to synchronise. */
export interface OnDemandSyncRequestResult {
  readonly started: boolean;
  readonly inProgress: boolean;
  readonly initRequire: boolean;
  readonly errorOccured: boolean;
}

/** `before` is the last status before this one. */
type SyncHandler = (status: OnDemandSyncStatus, before: OnDemandSyncStatus) => void;

/** Called with the server's status: when a synchronisation starts or ends, and after each check. */
export interface SyncHandlers {
  readonly onStart: SyncHandler;
  readonly onEnd: SyncHandler;
  readonly onStatus: SyncHandler;
}

const NOTHING_SAID: OnDemandSyncStatus = {
  lastScn: 0,
  lastSyncDttm: 0,
  firstSyncDttm: 0,
  initRequire: false,
  inProgress: false,
};

let syncStatus = NOTHING_SAID;
let handlers: SyncHandlers | undefined;
/** Changes when lists are closed or opened. An answer that finds another timer comes too late. */
let timer: ReturnType<typeof setInterval> | undefined;

async function checkSynchronizationStateAsync(): Promise<OnDemandSyncStatus> {
  const asked = timer;
  const { ok, payload, error } = await OnDemandSyncService.checkSynchronizationState(
    getDeviceId(),
    await getActiveModuleId(),
    VERSION,
  );
  if (timer !== asked) return syncStatus;
  if (!ok || !payload) {
    checks.error(`Unable to check SyncStatus, error: ${error}`);
    return syncStatus;
  }
  checks.hasWorked();
  const before = syncStatus;
  syncStatus = payload;
  if (before.inProgress === false && payload.inProgress === true) handlers?.onStart(payload, before);
  if (before.inProgress === true && payload.inProgress === false) handlers?.onEnd(payload, before);
  handlers?.onStatus(payload, before);
  return payload;
}

/** Asks for a synchronisation now, unless one runs already. */
async function requestSynchronizationAsync(): Promise<OnDemandSyncRequestResult> {
  if (syncStatus.inProgress) return { started: false, inProgress: true, initRequire: false, errorOccured: false };
  const asked = timer;
  const { signum, region } = await getFsmUserAsync();
  const { statusCode, error } = await OnDemandSyncService.requestSynchronization(
    {
      signum,
      tags: [{ key: 'SIGNUM', value: signum }],
      tables: TABLES,
      moduleId: await getActiveModuleId(),
      deviceId: getDeviceId(),
      region,
    },
    VERSION,
  );
  const inProgress = statusCode === 200 || statusCode === 202;
  const initRequire = statusCode === 409;
  const errorOccured = statusCode === 500 || statusCode === 503;
  if (errorOccured) logger.error(`Unable to request OnDemandSync, error: ${error}`);
  // The user has closed the lists meanwhile.
  if (timer !== asked) return { started: false, inProgress: false, initRequire: false, errorOccured };
  const before = syncStatus;
  syncStatus = { ...before, inProgress, initRequire };
  if (inProgress) handlers?.onStart(syncStatus, before);
  return { started: statusCode === 200, inProgress, initRequire, errorOccured };
}

/** Follows the server's synchronisation of this phone while an RMA list is open. */
export const OnDemandSyncWorker = {
  getSyncStatus: () => syncStatus,
  checkSynchronizationStateAsync,
  requestSynchronizationAsync,

  /** Checks the server's status every ten seconds, and tells it. */
  start(tell: SyncHandlers): void {
    handlers = tell;
    timer ??= setInterval(() => void checkSynchronizationStateAsync(), INTERVAL);
  },

  /** Forgets the server's status: the next time, the phone may have another database, module or user. */
  stop(): void {
    clearInterval(timer);
    timer = undefined;
    handlers = undefined;
    syncStatus = NOTHING_SAID;
  },
};
