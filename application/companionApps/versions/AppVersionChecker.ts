import { Logger } from '../../../base/log/Logger';
import { t } from '../../../base/texts';
import { showDialog } from '../../../device/dialog';
import type { ExternalMobileAppConfig } from '../catalogue';
import { AppVersionStore } from './AppVersionStore';

const logger = new Logger('AppVersionChecker');

interface Choice {
  readonly onYesPress: () => void;
  readonly onNoPress: () => void;
}

/** Answers 1 also for an older version: the catalogue may withdraw a bad one. */
const compareVersions = (one: string, other: string): 0 | 1 => (one.trim() === other.trim() ? 0 : 1);

/** Whether the catalogue has another version than the one that this app has installed. */
async function checkForNewVersion({ id, version }: ExternalMobileAppConfig): Promise<boolean> {
  logger.info('Checking for app version');
  const installed = await AppVersionStore.getAppVersion(id);
  logger.info(`App installed version ${installed}, version in config: ${version}`);
  return Boolean(installed && version && compareVersions(installed, version));
}

const showNewVersionAlert = ({ onYesPress, onNoPress }: Choice): void =>
  showDialog({
    title: t('AppsWizard.AppNewVersionTitle'),
    message: t('AppsWizard.AppNewVersionInfo'),
    buttons: [
      { text: t('Commons.Yes'), onPress: onYesPress },
      { text: t('Commons.No'), onPress: onNoPress },
    ],
    onDismiss: () => {},
  });

export const AppVersionChecker = { checkForNewVersion, compareVersions, showNewVersionAlert };
