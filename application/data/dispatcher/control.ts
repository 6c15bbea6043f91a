import { config } from '../../../base/config';
import { Logger } from '../../../base/log/Logger';
import { SettingsService } from '../../../base/settings';
import { isSyncAllowed, isSynchronizationEnabled, NetInfoWrapper } from '../../frame/connectivity';
import { eraseWhatOthersLeft } from './ObjectStorage';
import { isActive, startSynchronization, stopSynchronization, synchronizeOnDemand } from './synchronization';
import { forgetSettled } from './unsettled';

const logger = new Logger('DispatcherSynchronizer');

/** Above this limit of the setting every connection may carry data, so the app also sends in the background. */
const LIMIT_FOR_FOREGROUND = 4;
const AT_ONCE = 100;

let stops = 0;

/** Starts or stops the sending as settings and network allow; answers whether they do. */
async function applyConditions(): Promise<boolean> {
  const before = stops;
  const isAllowed = isSyncAllowed() && Boolean(await NetInfoWrapper.checkConnection());
  // Somebody stopped the sending while this waited for the network's answer.
  if (before !== stops) return false;
  if (!isAllowed) {
    void stopSynchronization();
    return false;
  }
  const background = SettingsService.getLimitDataUsageOn() > LIMIT_FOR_FOREGROUND;
  if (!isActive(background)) void startSynchronization(config.DISPATCHER_ADDRESS, background);
  return true;
}

const onChange = (): void => {
  applyConditions().catch((error) => logger.error(error));
};

/** With a flag it sends once what waits, even where the data limit bars regular sending. */
export async function dispatcherSyncStart(flag?: unknown): Promise<boolean> {
  SettingsService.addHandler('synchronization.enableSynchronization', onChange);
  SettingsService.addHandler('synchronization.limitDataUsageOn', onChange);
  // It listens even if the present network may not carry the queue: a better one may come.
  NetInfoWrapper.addEventListener(onChange);
  // A user may have deleted a refused order just before the app ended. A new database must not bring it back.
  void forgetSettled();
  eraseWhatOthersLeft().catch((error) => logger.warn(error));
  const before = stops;
  const isStarted = await applyConditions();
  const isBarred = !isStarted && before === stops;
  if (isBarred && flag && isSynchronizationEnabled()) void synchronizeOnDemand(config.DISPATCHER_ADDRESS, AT_ONCE);
  return isStarted;
}

/** With a flag a returning network does not start the sending again. */
export function dispatcherSyncStop(flag?: unknown): void {
  stops += 1;
  if (flag) NetInfoWrapper.removeEventListener(onChange);
  void stopSynchronization();
}
