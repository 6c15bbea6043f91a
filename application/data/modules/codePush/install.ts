import { type CodePackage, CodeUpdateFailure, codeUpdates } from '../../../../device/codeUpdates';
import { noteFailedUpdate, noteInstallation } from './failedUpdate';
import { isDefaultDeployment } from './packages';

/** Downloads a package. One that fails its check counts as a failed update. */
export async function download(offered: CodePackage): Promise<CodePackage> {
  try {
    return await codeUpdates.download(offered.deploymentKey);
  } catch (error) {
    if (error instanceof CodeUpdateFailure && error.reason === 'badPackage') await noteFailedUpdate(offered.id);
    throw error;
  }
}

/** Asks for the newest package of a deployment. An offer with a wrong signature counts as a failed update too. */
export async function askForOffer(key: string) {
  try {
    return await codeUpdates.offer(key);
  } catch (error) {
    if (error instanceof CodeUpdateFailure && error.reason === 'badPackage') await noteFailedUpdate(key);
    throw error;
  }
}

/** Restarts into a deployment. Without a package it runs the code that the app was installed with. */
export async function restartInto(deploymentKey: string, pkg?: CodePackage): Promise<void> {
  const previous = await codeUpdates.selectedDeployment();
  if (pkg) await noteInstallation(pkg.id, previous);
  await codeUpdates.selectDeployment(isDefaultDeployment(deploymentKey) ? '' : deploymentKey);
  await codeUpdates.restart();
}
