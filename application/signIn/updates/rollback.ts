import { clearInstallationId } from '../../data/databases';
import { deleteDbIfExist } from '../../data/download';
import { type AvailableApplication, CodePushService, removeStoredApplications } from '../../data/modules';
import { initializationLog } from '../loading/initializationLog';
import { clearSalt } from '../storedUser';

export interface RollbackOptions {
  /** The user's databases of the modules. */
  readonly databases: boolean;
  /** The records of the modules. */
  readonly applications: boolean;
  /** The code packages of the modules. */
  readonly deployments: boolean;
  /** The values that every database key and PIN hash of this phone is made with. */
  readonly installation: boolean;
}

const EVERYTHING: RollbackOptions = { databases: true, applications: true, deployments: true, installation: true };

async function remove(signum: string, modules: readonly AvailableApplication[], options: RollbackOptions) {
  const ids = modules.map(({ id }) => id);
  const keys = modules.flatMap(({ deployments = [] }) => deployments.flatMap(({ key }) => key || []));
  if (options.databases) {
    for (const id of ids) await deleteDbIfExist(signum, id);
  }
  if (options.applications) {
    initializationLog.debug(`Successfully removed ${await removeStoredApplications(ids)} modules.`);
  }
  if (options.deployments) {
    const removed = await CodePushService.removeDeployments(keys);
    initializationLog.debug(`Successfully removed ${removed.length} deployments.`);
  }
  if (options.installation) {
    await clearSalt();
    await clearInstallationId();
  }
}

/** Removes what a set-up has stored; without `modules`, all their records. Never fails: it stops where a step does. */
export async function rollback(
  signum: string,
  modules: readonly AvailableApplication[],
  options: RollbackOptions = EVERYTHING,
): Promise<void> {
  try {
    await remove(signum, modules, options);
  } catch (error) {
    initializationLog.error(error);
  }
}
