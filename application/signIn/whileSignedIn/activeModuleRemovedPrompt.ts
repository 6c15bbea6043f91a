import { Logger } from '../../../base/log/Logger';
import type { AppState } from '../../../base/store';
import { t } from '../../../base/texts';
import { CustomModal } from '../../../components/ModalWindow';
import { CodePushService, DEFAULT_APPLICATION_ID, setActiveModuleId } from '../../data/modules';
import { restartWithAutologinWhenPossible } from '../restart';

const logger = new Logger('ActiveModuleRemoved');

/** Tells the user that they lost the running module, and restarts the app. From then on the default module runs. */
export async function activeModuleRemovedPrompt(getState: () => AppState): Promise<void> {
  await CodePushService.resetDynamicDeployment();
  await setActiveModuleId(DEFAULT_APPLICATION_ID);
  const restart = () => restartWithAutologinWhenPossible(getState).catch((error) => logger.error(error));
  CustomModal({
    title: t('CodePush.RestartPromptTitle'),
    content: t('CodePush.ActiveModuleRemovedModal'),
    buttons: [{ text: 'OK', onPress: restart }],
    // Restart also then: the app would look for the lost module's database, and take the phone for somebody else's.
    defaultAction: restart,
  });
}
