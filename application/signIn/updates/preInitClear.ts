import { Dispatcher } from '../../data/dispatcher';
import { CodePushService, retrieveStoredApplications, type StoredApplication } from '../../data/modules';
import { initializationLog } from '../loading/initializationLog';
import { getLastSignumAsync, idmGroupsStore, resetLoggedUserAsync, userTypeStore } from '../storedUser';
import { rollback } from './rollback';

/**
 * Removes the last user's modules before the phone is set up anew. The server still knows the phone as the same one,
 * and that user's unsent changes wait for their next sign-in. Answers the modules that were there. Never fails.
 */
export async function preInitClear(): Promise<StoredApplication[] | undefined> {
  let modules: StoredApplication[] | undefined;
  try {
    const signum = await getLastSignumAsync();
    modules = await retrieveStoredApplications();
    await rollback(signum, modules, { databases: true, applications: true, deployments: true, installation: false });
    await CodePushService.resetDynamicDeployment();
    await resetLoggedUserAsync();
    await idmGroupsStore.removeFromStorage();
    await userTypeStore.removeFromStorage();
  } catch (error) {
    initializationLog.error(error);
  }
  await Dispatcher.eraseProcessed().catch((error) => initializationLog.error(error));
  return modules;
}
