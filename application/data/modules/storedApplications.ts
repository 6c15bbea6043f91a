import { mongoStorage } from '../access/mongoStorage';
import { type AvailableApplication, applicationConstants, type StoredApplication } from './applicationConstants';

const { TYPE } = applicationConstants;

function queryFor(ids: readonly string[] = []) {
  const records = { _object_type: TYPE };
  if (ids.length === 0) return records;
  return { ...records, id: ids.length === 1 ? ids[0] : { $in: ids } };
}

export const countStoredApplications = (): Promise<number> => mongoStorage.count(queryFor());

/** Without ids it reads all module records. */
export const retrieveStoredApplications = (ids?: readonly string[]): Promise<StoredApplication[]> =>
  mongoStorage.find<StoredApplication>(queryFor(ids));

/** Without ids it removes all module records. */
export const removeStoredApplications = (ids?: readonly string[]): Promise<number> =>
  mongoStorage.remove(queryFor(ids), ids?.length !== 1);

export const hasDeployment = ({ deployments = [] }: AvailableApplication, keys: readonly string[]) =>
  deployments.some(({ key }) => key !== undefined && keys.includes(key));

export async function getApplicationsFroDeploymentsKeys(keys: readonly string[]): Promise<StoredApplication[]> {
  return (await retrieveStoredApplications()).filter((application) => hasDeployment(application, keys));
}

export const getApplicationForDeploymentKey = async (key: string): Promise<StoredApplication | undefined> =>
  (await getApplicationsFroDeploymentsKeys([key]))[0];

export interface AccessChanges {
  /** The user may no longer use these. Their records stay until their databases and packages are gone. */
  readonly accessRemoved: readonly StoredApplication[];
  readonly accessGranted: readonly StoredApplication[];
  readonly moduleDisabled: readonly StoredApplication[];
  readonly moduleEnabled: readonly StoredApplication[];
}

const replace = ({ _id, ...application }: StoredApplication) =>
  mongoStorage.update({ _id, _object_type: TYPE }, application);

async function markDisabled(disabledIds: ReadonlySet<string>) {
  const changed: StoredApplication[] = [];
  for (const application of await retrieveStoredApplications()) {
    const disabled = disabledIds.has(application.id);
    if (disabled === Boolean(application.disabled)) continue;
    await replace({ ...application, disabled });
    changed.push({ ...application, disabled });
  }
  return changed;
}

/** Brings the module records in line with the list of modules that the user may use now. */
export async function saveApplications(modules: readonly AvailableApplication[]): Promise<AccessChanges> {
  const remaining = new Map((await retrieveStoredApplications()).map((stored) => [stored.id, stored]));
  const accessGranted: StoredApplication[] = [];
  // A module that is listed twice gets one record.
  for (const module of new Map(modules.map((module) => [module.id, module])).values()) {
    const stored = remaining.get(module.id);
    if (stored) {
      await replace({ ...module, disabled: stored.disabled, _object_type: TYPE, _id: stored._id });
      remaining.delete(module.id);
    } else {
      accessGranted.push(await mongoStorage.insert({ ...module, _object_type: TYPE }));
    }
  }
  const changed = await markDisabled(new Set(modules.flatMap(({ disable }) => disable ?? [])));
  return {
    accessRemoved: [...remaining.values()],
    accessGranted,
    moduleDisabled: changed.filter(({ disabled }) => disabled),
    moduleEnabled: changed.filter(({ disabled }) => !disabled),
  };
}

export const getAllAplicationIdsFromDb = async (): Promise<string[]> =>
  (await retrieveStoredApplications()).map(({ id }) => id);
