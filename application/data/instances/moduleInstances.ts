import { getDeviceId } from '../../../base/utils/deviceInfo';
import { checkDbExist } from '../databases';
import { DEFAULT_APPLICATION_ID, formatModuleInstanceId, retrieveStoredApplications } from '../modules';
import {
  addModuleInstancesAsync,
  fetchModuleInstancesAsync,
  type ModuleInstance,
  removeModuleInstanceAsync,
} from '../userProfile';

export const encodeModuleId = (moduleId: string): string => formatModuleInstanceId(moduleId, getDeviceId());

async function modulesWithDatabase(signum: string) {
  const stored = await retrieveStoredApplications();
  const haveDatabase = await Promise.all(stored.map(({ id }) => checkDbExist(signum, id)));
  return stored.filter((_, index) => haveDatabase[index]);
}

async function fetchInstances(signum: string): Promise<readonly ModuleInstance[]> {
  const { ok, payload, error } = await fetchModuleInstancesAsync(signum);
  if (!ok) throw new Error(`Unable to read the module instances of this device: ${error?.message}`);
  // A phone that has none yet may get no list.
  return payload ?? [];
}

/**
 * Tells the server which modules have a database on this phone, since it sends changes for those only. Fails when the
 * server refuses to add one: that module would never hear of a change.
 */
export async function registerModuleInstances(
  signum: string,
  modulesToReinitialize: readonly string[] = [],
): Promise<void> {
  const local = await modulesWithDatabase(signum);
  const instances = await fetchInstances(signum);
  const instanceOf = (id: string) => instances.find(({ module }) => module?.id === id);

  const toAdd = local.filter(({ id }) => {
    if (id === DEFAULT_APPLICATION_ID) return false;
    const instance = instanceOf(id);
    return !instance || (instance.initRequired && modulesToReinitialize.includes(id));
  });
  const toRemove = instances.filter(({ module }) => !local.some(({ id }) => id === module?.id));

  const added = await addModuleInstancesAsync(toAdd, signum);
  await Promise.all(toRemove.map((instance) => removeModuleInstanceAsync(instance, signum)));
  if (!added.ok && toAdd.length > 0) {
    throw new Error(`The server did not register the modules: ${added.error?.message ?? ''}`);
  }
}
