import type { AppState } from '../../../../base/store';
import { askUser } from '../../../../components/ModalWindow/askUser';
import { type DownloadedPackage, getActiveModuleId, getApplicationsFroDeploymentsKeys } from '../../../data/modules';
import { restartWithAutologinWhenPossible } from '../../../signIn/restart';
import { log } from '../common';

/** New code of the running module takes effect at a restart: the user says when. */
export async function restartPrompt(
  getState: () => AppState,
  downloaded: readonly Pick<DownloadedPackage, 'key'>[],
): Promise<void> {
  if (downloaded.length === 0) return;
  const runningId = await getActiveModuleId();
  const updated = await getApplicationsFroDeploymentsKeys(downloaded.map(({ key }) => key));
  if (!updated.some(({ id }) => id === runningId)) return;
  askUser({
    title: 'CodePush.RestartPromptTitle',
    content: 'CodePush.RestartPromptMessage',
    onNo: () => log.info('Restart cancelled.'),
    onYes: () => restartWithAutologinWhenPossible(getState).catch((error) => log.error(error)),
  });
}
