import { Logger } from '../../../base/log/Logger';
import { vantorToast } from '../../../base/utils/vantorToast';
import { otherApps } from '../../../device/otherApps';
import { phonePlatform } from '../../data/modules';
import { loadHere } from '../../frame/navigation/loadHere';
import { sayItFailed } from '../../frame/requests/sayItFailed';
import { type ExternalMobileAppConfig, getAppConfigById, initIntegrationManager, launchForSingle } from '../catalogue';
import { EQuorinLogic, isPackageInstalled, QuorinLogic } from '../editions';
import { prepareCookiesOf } from '../offer';
import { AppVersionChecker } from '../versions';
import { buildIntentExtras } from './buildIntentExtras';

const logger = new Logger('AppLauncher');

async function openExternalApp(app: ExternalMobileAppConfig): Promise<void> {
  if (phonePlatform() !== 'android') return;
  const fail = (error: unknown) => {
    logger.error(error);
    vantorToast.showShortToast(`${app.nameShort} could not be started`);
  };
  try {
    const extras = await buildIntentExtras(app);
    logger.info(`Launching app ${app.packageName}`);
    // Do not wait: the phone only answers once the user comes back.
    otherApps.start(app.packageName, extras).catch(fail);
  } catch (error) {
    fail(error);
  }
}

/** Starts an installed app, or offers its new version first. */
export async function launchExternalApp(app: ExternalMobileAppConfig): Promise<void> {
  if (EQuorinLogic.isEQuorin(app)) return EQuorinLogic.launchEQuorin(app, openExternalApp);
  if (QuorinLogic.isQuorin(app)) return QuorinLogic.launchQuorin(app, openExternalApp);
  if (!(await AppVersionChecker.checkForNewVersion(app))) return openExternalApp(app);
  AppVersionChecker.showNewVersionAlert({
    onYesPress: () => launchForSingle(app),
    onNoPress: () => void openExternalApp(app),
  });
}

async function startOrInstall(app: ExternalMobileAppConfig): Promise<void> {
  if (QuorinLogic.isQuorin(app) && (await QuorinLogic.checkForException())) return;
  if (EQuorinLogic.isEQuorin(app) && (await EQuorinLogic.checkForException())) return;
  if (await isPackageInstalled(app.packageName)) await launchExternalApp(app);
  else launchForSingle(app);
}

/** Fetches the catalogue once more: at the sign-in it may not have come. */
async function fetchApp(appId: string): Promise<{ readonly hasCome: boolean; readonly app?: ExternalMobileAppConfig }> {
  const hasCome = await initIntegrationManager('user');
  const app = await getAppConfigById(appId);
  // The sign-in could not open a session for an app that it did not know.
  if (app) await prepareCookiesOf(app);
  return { hasCome, app };
}

/** Opens the companion app with that id of the catalogue, or the wizard that installs it. */
export async function requestLaunchApp(appId: string): Promise<void> {
  const known = await getAppConfigById(appId);
  if (known) return startOrInstall(known);
  return loadHere(fetchApp(appId), ({ hasCome, app }) => {
    if (app) return startOrInstall(app);
    return hasCome ? vantorToast.showShortToast('Config not found for that application') : sayItFailed();
  });
}
