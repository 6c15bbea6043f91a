import { Logger } from '../../../base/log/Logger';
import { DataAccess } from '../../data/access';
import { phonePlatform } from '../../data/modules';
import { type ExternalMobileAppConfig, getExternalMobileApps as getStoredApps } from '../catalogue';
import { appsIntegrationApi } from '../manager';
import { menuAppIds } from './menuApps';

const logger = new Logger('AfterLogin-IntegrationManager');

type Apps = readonly ExternalMobileAppConfig[];

export const DO_NOT_SHOW_AGAIN = 'WizardDoNotShowAgain';

const { AppsManager } = appsIntegrationApi;

const someOf = (apps: Apps): Apps | undefined => (apps.length ? apps : undefined);

/** The companion apps in the menu that the user may use, in the order of the catalogue. */
export async function getExternalMobileApps(): Promise<Apps | undefined> {
  const ids = menuAppIds();
  const named = (await getStoredApps()).filter(({ id }) => ids.includes(id));
  return someOf(await AppsManager.filterAppsByConflict(AppsManager.filterAppsByIdmGroups(named)));
}

/** The companion apps that the phone lacks, in the order of the menu. Nothing when the user wants no more offers. */
export async function getExternalMobileAppsToInstall(): Promise<Apps | undefined> {
  if (phonePlatform() !== 'android') return undefined;
  if ((await DataAccess.async.getGlobalItem(DO_NOT_SHOW_AGAIN)) === true) return undefined;
  const apps = await getStoredApps();
  const named = menuAppIds().flatMap((id) => apps.find((app) => app.id === id) ?? []);
  const missing = await AppsManager.filterNotInstalledApplications(named);
  const offered = someOf(await AppsManager.filterAppsByConflict(AppsManager.filterAppsByIdmGroups(missing)));
  if (offered) logger.info('Found external apps in navigation... and some of them are not installed.');
  return offered;
}
