import { getDeviceId } from '../../../base/utils/deviceInfo';
import { type AvailableApplication, applicationConstants } from './applicationConstants';
import { type CodePackage, getCurrentPackage } from './codePush/packages';
import { lastActiveModuleId, setActiveModuleId } from './lastModule';
import { formatModuleInstanceId } from './moduleInstanceId';
import { getApplicationForDeploymentKey, retrieveStoredApplications } from './storedApplications';
import { getDefaultApplication } from './userModules';

export interface ActiveModule {
  readonly activeModule: AvailableApplication;
  /** Missing when the app runs the code that it was installed with. */
  readonly codePushPkg: CodePackage | undefined;
}

let finding: Promise<ActiveModule> | undefined;

async function moduleLastActive(): Promise<AvailableApplication | undefined> {
  const id = await lastActiveModuleId();
  // The default module is built in: the start need not read about it from the storage.
  if (!id || id === applicationConstants.DEFAULT_APPLICATION_ID) return undefined;
  return (await retrieveStoredApplications([id]))[0];
}

async function findActiveModule(): Promise<ActiveModule> {
  const codePushPkg = await getCurrentPackage();
  const activeModule =
    (codePushPkg?.deploymentKey && (await getApplicationForDeploymentKey(codePushPkg.deploymentKey))) ||
    (await moduleLastActive()) ||
    getDefaultApplication();
  await setActiveModuleId(activeModule.id);
  return { activeModule, codePushPkg };
}

/** Finds it once per run of the app. */
export function getActiveModule(): Promise<ActiveModule> {
  finding ??= findActiveModule().catch((error) => {
    finding = undefined;
    throw error;
  });
  return finding;
}

export const getActiveModuleId = async (): Promise<string> => (await getActiveModule()).activeModule.id;
export const getActiveModuleName = async (): Promise<string> => (await getActiveModule()).activeModule.name ?? '';

export const getActiveModuleInstanceId = async (): Promise<string> =>
  formatModuleInstanceId(await getActiveModuleId(), getDeviceId());

export { getDeviceId, setActiveModuleId };
