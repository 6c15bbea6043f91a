import { Logger } from '../../../base/log/Logger';
import type { ModuleDeployment } from '../../../base/session';
import { t } from '../../../base/texts';
import { phonePlatform, type ReportedPackage } from '../../data/modules';
import { FreeSpaceChecker } from '../../signIn/updates/FreeSpaceChecker';

export const log = new Logger('ModulesList');

/** The store that has newer versions of the app itself. */
export const STORE_NAME = phonePlatform() === 'ios' ? 'App Store' : 'Google Play';

const NEEDED_SPACE = 30;

/** Whether there is enough space for downloads and switches. If not, the user reads so. */
export async function checkFreeSpace(): Promise<boolean> {
  try {
    const alertText = t('CodePush.NotEnoughSpaceForSync', { threshold: NEEDED_SPACE });
    return await FreeSpaceChecker(NEEDED_SPACE, alertText);
  } catch (error) {
    log.error(error);
    return false;
  }
}

/** The same message with and without the module's name. */
export type ProgressKeys = readonly [appAndUpdate: string, justUpdate: string];

const DOWNLOADING: ProgressKeys = ['CodePush.DownloadingApplicationUpdate', 'CodePush.Downloading'];

type Target = readonly ModuleDeployment[] | { readonly name?: string };

const isList = (target: Target): target is readonly ModuleDeployment[] => Array.isArray(target);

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
  // The second line of these texts names the update. Leave it out when there is none.
  return update ? text : text.split('\n', 1).join();
}
