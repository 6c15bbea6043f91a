import { Logger } from '../../../base/log/Logger';
import { otherApps } from '../../../device/otherApps';
import { authSessionData, type ExternalMobileAppConfig } from '../catalogue';
import { removeConflictedPallionApps } from '../editions';
import { AppVersionStore } from '../versions';
import { AsyncArrayFilter } from './AsyncArrayFilter';

const logger = new Logger('AppsManager');

type Apps = readonly ExternalMobileAppConfig[];

const isAppAlreadyInstalled = (packageName: string): Promise<boolean> => otherApps.isInstalled(packageName);

export const AppsManager = {
  isAppAlreadyInstalled,

  filterNotInstalledApplications: (apps: Apps): Promise<Apps> =>
    AsyncArrayFilter(apps, async ({ packageName }) => !(await isAppAlreadyInstalled(packageName))),

  filterAppsByIdmGroups: (apps: Apps): Apps => {
    const own = authSessionData.getUserIdmGroups() ?? [];
    return apps.filter(
      ({ requiredIdmGroups: wanted = [] }) => !wanted.length || wanted.some((group) => own.includes(group)),
    );
  },

  filterAppsByConflict: (apps: Apps): Promise<Apps> => removeConflictedPallionApps(apps),

  /** Call it only when the app is surely installed: this version is what later ones are compared with. */
  saveInstalledAppVersion: async ({
    id,
    nameShort,
    version,
  }: Pick<ExternalMobileAppConfig, 'id' | 'nameShort' | 'version'>) => {
    if (!version) return;
    logger.info(`Saving ${nameShort} ${id} version ${JSON.stringify(version)}`);
    await AppVersionStore.storeAppVersion(id, version);
  },
};
