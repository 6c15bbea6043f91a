import { Logger } from '../../../base/log/Logger';
import { otherApps } from '../../../device/otherApps';

const logger = new Logger('InstalledPackages');

/** If the phone cannot tell, the answer is no. */
export const isPackageInstalled = (packageName: string): Promise<boolean> =>
  otherApps.isInstalled(packageName).catch((error) => {
    logger.error(`An error occurred: ${Logger.formatErrorLog(error)}`);
    return false;
  });
