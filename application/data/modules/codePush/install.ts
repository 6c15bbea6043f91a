import { askedAhead } from '../../../../base/utils/askedAhead';
import { type CodePackage, CodeUpdateFailure, codeUpdates } from '../../../../device/codeUpdates';
import { noteFailedUpdate, noteInstallation } from './failedUpdate';
import { chosenDeploymentKey, isDefaultDeployment } from './packages';

/** Downloads a package. If its check fails, that counts as a failed update. */
export async function download(offered: CodePackage): Promise<CodePackage> {
  try {
    return await codeUpdates.download(offered.deploymentKey);
  } catch (error) {
    if (error instanceof CodeUpdateFailure && error.reason === 'badPackage') await noteFailedUpdate(offered.id);
    throw error;
  }
}

/** The app's start waits for this answer, and must not wait long on a poor connection. */
const PATIENCE = 10_000;

async function inTime<Answer>(answer: Promise<Answer>): Promise<Answer> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const tooLate = new Promise<never>((_, reject) => {
    const failure = new CodeUpdateFailure('unreachable', 'The update service does not answer in time');
    timer = setTimeout(() => reject(failure), PATIENCE);
  });
  try {
    return await Promise.race([answer, tooLate]);
  } finally {
    clearTimeout(timer);
  }
}

const offers = askedAhead((key: string) => codeUpdates.offer(key));

/** Every start waits to hear whether there is newer code, so it asks as early as it can. */
export async function lookForUpdate(): Promise<void> {
  if (!codeUpdates.isEnabled) return;
  offers.askAhead(await chosenDeploymentKey());
}

/** Forgets the early question once the start has ended its check. Whoever asks later needs a new answer. */
export const endLookForUpdate = (): void => offers.forget();

/** Asks for the newest package of a deployment. An offer with a wrong signature counts as a failed update too. */
export async function askForOffer(key: string) {
  try {
    return await inTime(offers.ask(key));
  } catch (error) {
    if (error instanceof CodeUpdateFailure && error.reason === 'badPackage') await noteFailedUpdate(key);
    throw error;
  }
}

/** Restarts into a deployment. Without a package, the code runs that the app was installed with. */
export async function restartInto(deploymentKey: string, pkg?: CodePackage): Promise<void> {
  const previous = await codeUpdates.selectedDeployment();
  if (pkg) await noteInstallation(pkg, previous);
  await codeUpdates.selectDeployment(isDefaultDeployment(deploymentKey) ? '' : deploymentKey);
  await codeUpdates.restart();
}
