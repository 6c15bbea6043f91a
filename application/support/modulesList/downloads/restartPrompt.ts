import type { AppState } from '../../../../base/store';
import { askUser } from '../../../../components/ModalWindow/askUser';
import { type DownloadedPackage, getActiveModuleId, getApplicationsFroDeploymentsKeys } from '../../../data/modules';
import { restartWithAutologinWhenPossible } from '../../../signIn/restart';
import { log } from '../common';

/** New code of the running module starts to work after a restart. This asks the user when. */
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
