import type { ModuleDeployment } from '../../../../base/session';
import { type CodePackage, codeUpdates } from '../../../../device/codeUpdates';
import { settleLastInstallation } from './failedUpdate';

export type { CodePackage };

/** The package that runs, or nothing when the app runs the code that it was installed with. */
export async function getCurrentPackage(): Promise<CodePackage | undefined> {
  await settleLastInstallation();
  return codeUpdates.running();
}

export const getDefaultDeploymentKey = (): string => codeUpdates.defaultDeploymentKey;
export const isDefaultDeployment = (key: string): boolean => !key || key === codeUpdates.defaultDeploymentKey;

/** The deployment that the user switched to, or empty text. */
export const getDynamicDeploymentKey = (): Promise<string> => codeUpdates.selectedDeployment();

/** The deployment that runs from the next start on. */
export const chosenDeploymentKey = async (): Promise<string> =>
  (await codeUpdates.selectedDeployment()) || codeUpdates.defaultDeploymentKey;

export async function resetDynamicDeployment(): Promise<void> {
  await settleLastInstallation();
  await codeUpdates.selectDeployment('');
}

/** Whether the module can run without a download. On a phone each can: the app was installed with code for all. */
export const isAvailableOffline = async (key: string): Promise<boolean> =>
  isDefaultDeployment(key) || !codeUpdates.keepsPackages || (await codeUpdates.stored(key)) !== undefined;

export const getPackageInfo = ({ key }: ModuleDeployment): Promise<CodePackage | undefined> =>
  codeUpdates.stored(key || codeUpdates.defaultDeploymentKey);

/** A deployment, its key, or a record that holds deployments. */
export type RemovedDeployment = string | ModuleDeployment | { readonly deployments?: readonly ModuleDeployment[] };

const keysOf = (entry: RemovedDeployment): readonly (string | undefined)[] => {
  if (typeof entry === 'string') return [entry];
  if ('deployments' in entry) return (entry.deployments as readonly ModuleDeployment[]).map(({ key }) => key);
  return [(entry as ModuleDeployment).key];
};

/** Answers the keys of the deployments that had a package. */
export async function removeDeployments(entries: readonly RemovedDeployment[]): Promise<string[]> {
  await settleLastInstallation();
  const removed: string[] = [];
  for (const key of new Set(entries.flatMap(keysOf))) {
    if (key && (await codeUpdates.remove(key))) removed.push(key);
  }
  return removed;
}

export const restartApp = (_onlyWhenUpdateWaits = false): Promise<void> => codeUpdates.restart();
