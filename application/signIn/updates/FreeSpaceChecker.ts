import { Logger } from '../../../base/log/Logger';
import { t } from '../../../base/texts';
import { showDialog } from '../../../device/dialog';
import { deviceInformation } from '../../../device/info';

const logger = new Logger('FreeSpaceChecker');

const MEGABYTE = 1024 * 1024;

/** Whether that much space is free. If not, the user reads `alertText`. If the phone cannot tell, the answer is no. */
export async function FreeSpaceChecker(thresholdMB: number, alertText?: string): Promise<boolean> {
  try {
    if ((await deviceInformation.freeDiskStorage()) >= thresholdMB * MEGABYTE) return true;
  } catch (error) {
    logger.error(error);
    return false;
  }
  logger.debug(`The device has less than ${thresholdMB} MB free space. Updates are disabled.`);
  if (alertText) {
    const title = t('Commons.NotEnoughSpaceAlertTitle');
    showDialog({ title, message: alertText, buttons: [{ text: t('Commons.Close') }], onDismiss: () => {} });
  }
  return false;
}
