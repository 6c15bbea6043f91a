import type { ModuleDeployment } from '../../../../base/session';
import { callIfFunc } from '../../../../base/utils/CallbackUtil';
import { type CodePackage, CodeUpdateFailure, codeUpdates, type Offer } from '../../../../device/codeUpdates';
import { getActiveModule, setActiveModuleId } from '../activeModule';
import { applicationConstants } from '../applicationConstants';
import { getApplicationForDeploymentKey, hasDeployment } from '../storedApplications';
import { asCodePushError, ErrorTypes } from './CodePushError';
import { logger } from './failedUpdate';
import { askForOffer, download, restartInto } from './install';
import { isAvailableOffline, isDefaultDeployment } from './packages';
import { setRestartedAfterUpdate } from './restartMark';
import { SyncStatus } from './SyncStatus';
import type { SyncOptions } from './sync';

export interface SwitchOptions extends SyncOptions {
  readonly deploymentDescObject: ModuleDeployment;
  /** Runs before the restart, and can still stop it by answering false. If it fails, the app switches all the same. */
  readonly beforeRestartCallback?: () => unknown;
}

/** Without network, or where updates are off, the code that lies on the phone is enough for a switch. */
async function offerIfAny(key: string, isThere: boolean): Promise<Offer> {
  if (!codeUpdates.isEnabled) return { kind: 'none' };
  try {
    return await askForOffer(key);
  } catch (error) {
    if (!isThere || !(error instanceof CodeUpdateFailure) || error.reason !== 'unreachable') throw error;
    return { kind: 'none' };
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
  const { activeModule, codePushPkg: running } = await getActiveModule();
  const isRunning = running ? running.deploymentKey === key : hasDeployment(activeModule, [key]);
  const stored = await codeUpdates.stored(key);
  const isThere = await isAvailableOffline(key);
  const offer = await offerIfAny(key, isThere);
  if (offer.kind === 'none' && !isThere) return report(SyncStatus.NO_PACKAGE, undefined, { deploymentKey: key });
  const isTooNew = offer.kind === 'incompatible' && !stored && !isDefaultDeployment(key);
  if (isTooNew || (isRunning && offer.kind !== 'available' && stored?.id === running?.id)) {
    callIfFunc(options.upToDateCallback, offer.kind === 'incompatible');
    return;
  }
  const pkg = await packageFor(offer, stored, report);
  try {
    if ((await options.beforeRestartCallback?.()) === false) return;
  } catch (error) {
    logger.error(error);
  }
  await setRestartedAfterUpdate();
  if (!pkg) {
    // Without a package, only this tells the next start which module to run.
    const module = await getApplicationForDeploymentKey(key);
    await setActiveModuleId(module?.id ?? applicationConstants.DEFAULT_APPLICATION_ID);
  }
  await restartInto(key, pkg);
}

/** Installs the newest code of another module, where there is any, and restarts the app into the module. */
export async function switchDeployment(options: SwitchOptions): Promise<void> {
  const report: Report = (...values) => callIfFunc(options.syncStatusChangeCallback, ...values);
  const key = options.deploymentDescObject.key || codeUpdates.defaultDeploymentKey;
  try {
    await prepareAndRestart(key, options, report);
  } catch (cause) {
    const error = asCodePushError(cause, key);
    if (error.type === ErrorTypes.NO_SPACE) report(SyncStatus.NO_SPACE_LEFT, undefined, { deploymentKey: key });
    throw error;
  }
}
