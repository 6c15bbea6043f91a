import { SettingsService } from '../../../base/settings';
import type { AppThunk } from '../../../base/store';
import { t } from '../../../base/texts';
import { CustomModal } from '../../../components/ModalWindow';
import { Dispatcher } from '../../data/dispatcher';
import { CodePushService, DEFAULT_APPLICATION_ID, setActiveModuleId } from '../../data/modules';
import { checkIsFirstAppRun, log, toggleSpinner } from '../login/actions';
import { preInitClear } from '../updates';

/** Empties the phone of the modules' data, and leaves it to the default module. */
export async function reinitialize(): Promise<void> {
  await SettingsService.resetToDefault(false);
  // The settings that come back switch the sending on again, and nobody is signed in.
  Dispatcher.stop(true);
  await preInitClear();
  await CodePushService.resetDynamicDeployment();
  await setActiveModuleId(DEFAULT_APPLICATION_ID);
}

const confirmWithRestart = () =>
  CustomModal({
    title: t('Login.ReinitializeTitle'),
    content: t('Login.ReinitializeMessage'),
    buttons: [
      { text: t('Commons.No'), onPress: () => log.info('Reinitialization cancelled.') },
      {
        text: t('Commons.Yes'),
        ButtonStyle: {},
        TextStyle: {},
        onPress: () =>
          reinitialize()
            .then(() => CodePushService.restartApp(false))
            .catch((error) => log.error(error)),
      },
    ],
  });

/** Has the phone set up anew. The follow-up runs unless the code of another module has to go as well. */
export const reinitializeAction =
  (followUp: () => unknown): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const key = await CodePushService.getDynamicDeploymentKey();
    if (key && key !== CodePushService.getDefaultDeploymentKey()) return confirmWithRestart();
    dispatch(toggleSpinner(true, t('Login.LoggingIn')));
    await reinitialize().catch((error) => log.error(error));
    // The sign-in that follows must set the phone up, not look for what was just cleared.
    await dispatch(checkIsFirstAppRun());
    await followUp();
  };
