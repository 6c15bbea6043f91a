import { callIfFunc } from '../../../../base/utils/CallbackUtil';
import { codeUpdates } from '../../../../device/codeUpdates';
import { asCodePushError } from './CodePushError';
import { isRefused, settleLastInstallation } from './failedUpdate';
import { askForOffer, download, restartInto } from './install';
import { chosenDeploymentKey } from './packages';
import { SyncStatus, type SyncStatusCallback } from './SyncStatus';

export interface SyncOptions {
  /** Called when nothing is installed, with `true` if the newest package needs a newer version of the app itself. */
  readonly upToDateCallback?: (isIncompatible: boolean) => void;
  readonly syncStatusChangeCallback?: SyncStatusCallback;
  /** Asked once the new package is on the phone. If the app may not restart now, its next start installs it. */
  readonly mayRestart?: () => boolean;
}

/** Brings the running deployment up to date, which restarts the app when there is something new. */
export async function sync({ upToDateCallback, syncStatusChangeCallback, mayRestart }: SyncOptions): Promise<void> {
  const upToDate = (isIncompatible = false) => {
    callIfFunc(syncStatusChangeCallback, SyncStatus.UP_TO_DATE);
    callIfFunc(upToDateCallback, isIncompatible);
  };
  if (!codeUpdates.isEnabled) {
    callIfFunc(syncStatusChangeCallback, SyncStatus.DEV_MODE);
    callIfFunc(upToDateCallback, false);
    return;
  }
  const key = await chosenDeploymentKey();
  try {
    await settleLastInstallation();
    callIfFunc(syncStatusChangeCallback, SyncStatus.CHECKING_FOR_UPDATE);
    const offer = await askForOffer(key);
    if (offer.kind !== 'available') return upToDate(offer.kind === 'incompatible');
    const { offered } = offer;
    if (await isRefused(offered)) return upToDate();
    callIfFunc(syncStatusChangeCallback, SyncStatus.DOWNLOADING_PACKAGE, offered.label, offered);
    const pkg = await download(offered);
    if (mayRestart && !mayRestart()) return upToDate();
    callIfFunc(syncStatusChangeCallback, SyncStatus.INSTALLING_UPDATE, pkg.label, pkg);
    await restartInto(key, pkg);
  } catch (error) {
    throw asCodePushError(error, key);
  }
}
