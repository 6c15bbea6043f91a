import { getStore } from '../../../base/holders/storeHolder';
import { Logger } from '../../../base/log/Logger';
import { t } from '../../../base/texts';
import { showDialog } from '../../../device/dialog';
import { loadHere } from '../../frame/navigation/loadHere';
import { type ExternalMobileAppConfig, launchForSingle } from '../catalogue';
import { AppVersionChecker, AppVersionStore } from '../versions';
import { isPackageInstalled } from './installedPackages';
import { getApkDownloadUrlData, validate } from './portalPackage';

export const QUORIN_PACKAGE_NAME = 'corvalen.tolvane.com.cvandroidgui';
export const ENHACED_QUORIN_PACKAGE_NAME = 'com.tolvane.pallion.enhanced';

export type OpenApp = (app: ExternalMobileAppConfig) => unknown;

interface Edition {
  readonly logger: Logger;
  readonly packageName: string;
  readonly logName: string;
  /** The other edition. A phone can only have one of the two. */
  readonly other: { readonly packageName: string; readonly name: string; readonly conflict: string };
}

/** What both editions of the site-integration app share: everything except their names. */
function logicOf({ logger, packageName, logName, other }: Edition) {
  const isKind = (app: ExternalMobileAppConfig): boolean => app.packageName === packageName;

  async function hasNewVersion(app: ExternalMobileAppConfig): Promise<boolean> {
    logger.info(`Checking for ${logName} version`);
    const { version } = await getApkDownloadUrlData(app);
    const installed = await AppVersionStore.getAppVersion(app.id);
    logger.info(`${logName} installed version ${installed}, version on API: ${version}`);
    return Boolean(version && installed && AppVersionChecker.compareVersions(version, installed));
  }

  const offerNewVersion = (app: ExternalMobileAppConfig, open: OpenApp) =>
    showDialog({
      title: t('AppsWizard.NewAppVersionTitle'),
      message: t('AppsWizard.NewAppVersionInfo'),
      buttons: [
        { text: t('Commons.Yes'), onPress: () => launchForSingle(app) },
        { text: t('Commons.No'), onPress: () => void open(app) },
      ],
    });

  /** Starts the installed edition. When there is a newer version, the user can choose to install that first. */
  async function launch(app: ExternalMobileAppConfig, open: OpenApp): Promise<void> {
    if (!getStore()?.getState().commonDataState.isLoggedOnline) await open(app);
    else await loadHere(hasNewVersion(app), (isNew) => (isNew ? offerNewVersion(app, open) : open(app)));
  }

  /** Answers whether the other edition is installed. If so, the user reads that they must remove it first. */
  async function checkForException(): Promise<boolean> {
    if (!(await isPackageInstalled(other.packageName))) return false;
    showDialog({
      title: t('Commons.Conflict'),
      message: t(other.conflict, { APP_NAME: t(other.name) }),
      buttons: [{ text: t('Commons.Back') }],
      onDismiss: () => {},
    });
    return true;
  }

  return { isKind, launch, checkForException, validate, getApkDownloadUrlData };
}

const {
  isKind: isQuorin,
  launch: launchQuorin,
  ...quorin
} = logicOf({
  logger: new Logger('QuorinLogic'),
  packageName: QUORIN_PACKAGE_NAME,
  logName: 'QUORIN',
  other: {
    packageName: ENHACED_QUORIN_PACKAGE_NAME,
    name: 'AppsWizard.Apps.EQUORIN.NameShort',
    conflict: 'AppsWizard.Apps.QUORIN.EQuorinInstalledException',
  },
});

const {
  isKind: isEQuorin,
  launch: launchEQuorin,
  ...enhancedQuorin
} = logicOf({
  logger: new Logger('EQuorinLogic'),
  packageName: ENHACED_QUORIN_PACKAGE_NAME,
  logName: 'E-QUORIN',
  other: {
    packageName: QUORIN_PACKAGE_NAME,
    name: 'AppsWizard.Apps.QUORIN.NameShort',
    conflict: 'AppsWizard.Apps.EQUORIN.QuorinInstalledException',
  },
});

export const QuorinLogic = { ...quorin, isQuorin, launchQuorin };
export const EQuorinLogic = { ...enhancedQuorin, isEQuorin, launchEQuorin };

export const isSiteIntegration = (app: ExternalMobileAppConfig): boolean => isQuorin(app) || isEQuorin(app);
