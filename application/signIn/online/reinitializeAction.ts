import { SettingsService } from '../../../base/settings';
import type { AppThunk } from '../../../base/store';
import { t } from '../../../base/texts';
import { askUser } from '../../../components/ModalWindow/askUser';
import { Dispatcher } from '../../data/dispatcher';
import { CodePushService, DEFAULT_APPLICATION_ID, setActiveModuleId } from '../../data/modules';
import { commonDataStateActions } from '../../frame/session';
import { checkIsFirstAppRun, log, toggleSpinner } from '../login/formActions';
import { preInitClear } from '../updates';

/** Empties the phone of the modules' data, and leaves it to the default module. */
export const reinitialize = (): AppThunk<Promise<void>> => async (dispatch) => {
  await SettingsService.resetToDefault(false);
  dispatch(commonDataStateActions.updateTheme(SettingsService.getDarkTheme()));
  // The settings that come back switch the sending on again, and nobody is signed in.
  Dispatcher.stop(true);
  await preInitClear();
  await CodePushService.resetDynamicDeployment();
  await setActiveModuleId(DEFAULT_APPLICATION_ID);
};

/** Has the phone set up anew. The follow-up runs unless the code of another module has to go as well. */
export const reinitializeAction =
  (followUp: () => unknown): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const key = await CodePushService.getDynamicDeploymentKey();
    const isSwitched = Boolean(key) && key !== CodePushService.getDefaultDeploymentKey();

    const begin = async () => {
      if (isSwitched) {
        await dispatch(reinitialize());
        await CodePushService.restartApp(false);
        return;
      }
      dispatch(toggleSpinner(true, t('Login.LoggingIn')));
      await dispatch(reinitialize()).catch((error) => log.error(error));
      // The sign-in that follows must set the phone up, not look for what was just cleared.
      await dispatch(checkIsFirstAppRun());
      await followUp();
    };

    askUser({
      title: 'Login.ReinitializeTitle',
      content: 'Login.ReinitializeMessage',
      onNo: () => log.info('Reinitialization cancelled.'),
      onYes: () => void begin().catch((error) => log.error(error)),
    });
  };
