import type { ModuleDeployment } from '../../../../base/session';
import { callIfFunc } from '../../../../base/utils/CallbackUtil';
import { type CodePackage, CodeUpdateFailure, codeUpdates, type Offer } from '../../../../device/codeUpdates';
import { asCodePushError, ErrorTypes } from './CodePushError';
import { logger, settleLastInstallation } from './failedUpdate';
import { askForOffer, download, restartInto } from './install';
import { isDefaultDeployment } from './packages';
import { setRestartedAfterUpdate } from './restartMark';
import { SyncStatus } from './SyncStatus';
import type { SyncOptions } from './sync';

export interface SwitchOptions extends SyncOptions {
  readonly deploymentDescObject: ModuleDeployment;
  /** Awaited before the restart; its failure does not keep the app from switching. */
  readonly beforeRestartCallback?: () => unknown;
}

/** What lies on the phone is enough for a switch without network. */
async function offerUnlessOffline(key: string, stored: CodePackage | undefined): Promise<Offer> {
  try {
    return await askForOffer(key);
  } catch (error) {
    if (!stored || !(error instanceof CodeUpdateFailure) || error.reason !== 'unreachable') throw error;
    return { kind: 'upToDate' };
  }
}

type Report = NonNullable<SyncOptions['syncStatusChangeCallback']>;

async function packageFor(offer: Offer, stored: CodePackage | undefined, report: Report) {
  if (offer.kind !== 'available') {
    if (stored) report(SyncStatus.INSTALLING_LOCAL_PACKAGE, stored.label, stored);
    return stored;
  }
  const { offered } = offer;
  if (stored) report(SyncStatus.UPDATE_AND_BACKUP_PREVIOUS_PACKAGE, offered.label, offered);
  report(SyncStatus.DOWNLOADING_PACKAGE, offered.label, offered);
  const downloaded = await download(offered);
  report(SyncStatus.INSTALLING_UPDATE, downloaded.label, downloaded);
  return downloaded;
}

async function prepareAndRestart(key: string, options: SwitchOptions, report: Report): Promise<void> {
  const running = await codeUpdates.running();
  const runningKey = running?.deploymentKey ?? codeUpdates.defaultDeploymentKey;
  const stored = await codeUpdates.stored(key);
  const offer = await offerUnlessOffline(key, stored);
  // The default deployment needs no package: the app was installed with its code.
  const isPossible = stored || offer.kind === 'available' || isDefaultDeployment(key);
  if (!isPossible) {
    if (offer.kind === 'incompatible') callIfFunc(options.upToDateCallback, true);
    else report(SyncStatus.NO_PACKAGE, undefined, { deploymentKey: key });
    return;
  }
  if (key === runningKey && offer.kind !== 'available' && stored?.id === running?.id) {
    callIfFunc(options.upToDateCallback, offer.kind === 'incompatible');
    return;
  }
  const pkg = await packageFor(offer, stored, report);
  try {
    await options.beforeRestartCallback?.();
  } catch (error) {
    logger.error(error);
  }
  await setRestartedAfterUpdate();
  await restartInto(key, pkg);
}

/** Installs the code of another module and restarts the app into it. */
export async function switchDeployment(options: SwitchOptions): Promise<void> {
  const report: Report = (...values) => callIfFunc(options.syncStatusChangeCallback, ...values);
  if (!codeUpdates.isEnabled) return report(SyncStatus.DEV_MODE);
  const key = options.deploymentDescObject.key || codeUpdates.defaultDeploymentKey;
  try {
    await settleLastInstallation();
    await prepareAndRestart(key, options, report);
  } catch (cause) {
    const error = asCodePushError(cause, key);
    if (error.type === ErrorTypes.NO_SPACE) report(SyncStatus.NO_SPACE_LEFT, undefined, { deploymentKey: key });
    throw error;
  }
}
