import type { ExternalMobileAppConfig } from '../catalogue';
import { ENHACED_QUORIN_PACKAGE_NAME, EQuorinLogic, QUORIN_PACKAGE_NAME, QuorinLogic } from './editions';
import { isPackageInstalled } from './installedPackages';

type Apps = readonly ExternalMobileAppConfig[];

/** When one edition is installed, leaves out the other, which cannot be installed beside it. */
export async function removeConflictedPallionApps<App extends ExternalMobileAppConfig>(
  apps: readonly App[] = [],
): Promise<readonly App[]> {
  const hasStandard = await isPackageInstalled(QUORIN_PACKAGE_NAME);
  const hasEnhanced = await isPackageInstalled(ENHACED_QUORIN_PACKAGE_NAME);
  if (hasStandard === hasEnhanced) return apps;
  const isBarred = hasStandard ? EQuorinLogic.isEQuorin : QuorinLogic.isQuorin;
  return apps.filter((app) => !isBarred(app));
}

/** Whether the user must choose between the two editions. */
export const checkForImdRoleExceptionForQuorinAnDEQuorin = (apps: Apps): boolean =>
  apps.some(QuorinLogic.isQuorin) && apps.some(EQuorinLogic.isEQuorin);
