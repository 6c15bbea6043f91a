import { Logger } from '../../../base/log/Logger';
import { getInstallationId } from '../../data/databases';
import { countStoredApplications } from '../../data/modules';

const logger = new Logger('CommonActions');

/** Whether nothing was ever set up on this phone. In doubt the answer is no: a first run clears the databases. */
export async function isFirstRun(): Promise<boolean> {
  try {
    await getInstallationId();
    return (await countStoredApplications()) === 0;
  } catch (error) {
    logger.error(error);
    return false;
  }
}
