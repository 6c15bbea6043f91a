import { Logger } from '../../../base/log/Logger';
import { trackEvent } from '../../../base/statistics';
import { t } from '../../../base/texts';
import { CustomModal } from '../../../components/ModalWindow';
import { appProcess } from '../../../device/app';
import { backgroundTimers } from '../../../device/timers';
import { logOffGateway } from './logOffGateway';

const logger = new Logger('ExitApplication');

type Operation = () => unknown;

const beforeExit: Operation[] = [];

export function addExecuteBeforeExit(operation?: Operation): void {
  if (operation) beforeExit.push(operation);
}

/** The process outlives the app's screens long enough for this. */
function endBackgroundWork(): void {
  try {
    backgroundTimers.clearAll();
  } catch (error) {
    logger.error(error);
  }
  logOffGateway().catch((error) => logger.error(error));
}

async function exit(): Promise<void> {
  for (const operation of beforeExit) {
    try {
      await operation();
    } catch (error) {
      logger.error(error);
    }
  }
  trackEvent({ action: 'Application state changed', label: 'Application exit' });
  backgroundTimers.setTimeout(endBackgroundWork, 1000);
  appProcess.exit();
}

export async function exitApplication(confirm = false): Promise<void> {
  if (!confirm) return exit();
  CustomModal({
    title: t('Commons.ConfirmExitTitle'),
    content: t('Commons.ConfirmExitMessage'),
    buttons: [
      { text: t('Commons.No'), onPress: () => logger.debug('Exit cancelled.') },
      { text: t('Commons.Yes'), onPress: exit },
    ],
  });
}
