import { Logger } from '../../../base/log/Logger';
import type { ModuleDeployment } from '../../../base/session';
import { t } from '../../../base/texts';
import { phonePlatform, type ReportedPackage } from '../../data/modules';
import { FreeSpaceChecker } from '../../signIn/updates/FreeSpaceChecker';

/** The logger of everything that the list does. */
export const log = new Logger('ModulesList');

/** Where a newer version of the app itself comes from. */
export const STORE_NAME = phonePlatform() === 'ios' ? 'App Store' : 'Google Play';

const NEEDED_SPACE = 30;

/** Whether downloads and switches have the room they need. The user reads it when they have not. */
export async function checkFreeSpace(): Promise<boolean> {
  try {
    const alertText = t('CodePush.NotEnoughSpaceForSync', { threshold: NEEDED_SPACE });
    return await FreeSpaceChecker(NEEDED_SPACE, alertText);
  } catch (error) {
    log.error(error);
    return false;
  }
}

/** Two ways to say the same: with the module's name, and without one. */
export type ProgressKeys = readonly [appAndUpdate: string, justUpdate: string];

const DOWNLOADING: ProgressKeys = ['CodePush.DownloadingApplicationUpdate', 'CodePush.Downloading'];

type Target = readonly ModuleDeployment[] | { readonly name?: string };

const isList = (target: Target): target is readonly ModuleDeployment[] => Array.isArray(target);

/** The name of the module that a package belongs to. */
export function nameOfModule(target: Target, pkg?: ReportedPackage): string {
  if (!pkg?.deploymentKey) return '';
  const owner = isList(target) ? target.find(({ key }) => key === pkg.deploymentKey) : target;
  return owner?.name ?? '';
}

export function prepareDownloadingDescription(
  target: Target,
  update = '',
  pkg?: ReportedPackage,
  [appAndUpdate, justUpdate]: ProgressKeys = DOWNLOADING,
): string {
  const application = nameOfModule(target, pkg);
  if (!application) return update ? `${t(justUpdate)} "${update}"` : t(justUpdate);
  const text = t(appAndUpdate, { application, update });
  // These texts name the update on a line of its own, which says nothing when there is none.
  return update ? text : text.split('\n', 1).join();
}
