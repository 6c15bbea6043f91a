import { Logger } from '../../../base/log/Logger';
import type { AppState } from '../../../base/store';
import { t } from '../../../base/texts';
import { CustomModal } from '../../../components/ModalWindow';
import { CodePushService, DEFAULT_APPLICATION_ID, setActiveModuleId } from '../../data/modules';
import { restartWithAutologinWhenPossible } from '../restart';

const logger = new Logger('ActiveModuleRemoved');

/** The user lost the module that the app runs: from its next start on it is the default one. */
export async function activeModuleRemovedPrompt(getState: () => AppState): Promise<void> {
  await CodePushService.resetDynamicDeployment();
  await setActiveModuleId(DEFAULT_APPLICATION_ID);
  const restart = () => restartWithAutologinWhenPossible(getState).catch((error) => logger.error(error));
  CustomModal({
    title: t('CodePush.RestartPromptTitle'),
    content: t('CodePush.ActiveModuleRemovedModal'),
    buttons: [{ text: 'OK', onPress: restart }],
    // Without it the app would look for the lost module's database, and take the phone for somebody else's.
    defaultAction: restart,
  });
}
