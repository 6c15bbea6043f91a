import { Logger } from '../../../base/log/Logger';
import type { ModuleDeployment } from '../../../base/session';
import { t } from '../../../base/texts';
import { phonePlatform, type ReportedPackage } from '../../data/modules';
import { FreeSpaceChecker } from '../../signIn/updates/FreeSpaceChecker';
import { DOWNLOADING, type ProgressKeys, progressText } from '../../signIn/updates/progressText';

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

type Target = readonly ModuleDeployment[] | { readonly name?: string };

const isList = (target: Target): target is readonly ModuleDeployment[] => Array.isArray(target);

export function nameOfModule(target: Target, pkg?: ReportedPackage): string {
  if (!pkg?.deploymentKey) return '';
  const owner = isList(target) ? target.find(({ key }) => key === pkg.deploymentKey) : target;
  return owner?.name ?? '';
}

export const prepareDownloadingDescription = (
  target: Target,
  update?: string,
  pkg?: ReportedPackage,
  keys: ProgressKeys = DOWNLOADING,
): string => progressText(keys, nameOfModule(target, pkg), update);
