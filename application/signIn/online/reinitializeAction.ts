import { SettingsService } from '../../../base/settings';
import type { AppThunk } from '../../../base/store';
import { t } from '../../../base/texts';
import { askUser } from '../../../components/ModalWindow/askUser';
import { Dispatcher } from '../../data/dispatcher';
import { CodePushService, DEFAULT_APPLICATION_ID, setActiveModuleId } from '../../data/modules';
import { commonDataStateActions } from '../../frame/session';
import { checkIsFirstAppRun, log, toggleSpinner } from '../login/formActions';
import { preInitClear } from '../updates';

/** Deletes the modules' data from the phone, and makes the default module the active one. */
export const reinitialize = (): AppThunk<Promise<void>> => async (dispatch) => {
  await SettingsService.resetToDefault(false);
  dispatch(commonDataStateActions.updateTheme(SettingsService.getDarkTheme()));
  // The default settings have switched the sending on again, but nobody is signed in.
  Dispatcher.stop(true);
  await preInitClear();
  await CodePushService.resetDynamicDeployment();
  await setActiveModuleId(DEFAULT_APPLICATION_ID);
};

/** Asks the user, then clears the phone. If another module's code runs, it restarts the app in place of `followUp`. */
export const reinitializeAction =
  (followUp: () => unknown): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const key = await CodePushService.getDynamicDeploymentKey();
    const isSwitched = Boolean(key) && key !== CodePushService.getDefaultDeploymentKey();

    const begin = async () => {
      // Nobody may sign in on a phone that is being cleared.
      dispatch(toggleSpinner(true, t('Login.LoggingIn')));
      if (isSwitched) {
        await dispatch(reinitialize());
        await CodePushService.restartApp(false);
        return;
      }
      await dispatch(reinitialize()).catch((error) => log.error(error));
      // Look again now that the phone is empty: the next sign-in must set it up.
      await dispatch(checkIsFirstAppRun());
      await followUp();
    };

    askUser({
      title: 'Login.ReinitializeTitle',
      content: 'Login.ReinitializeMessage',
      onNo: () => log.info('Reinitialization cancelled.'),
      onYes: () =>
        void begin().catch((error) => {
          log.error(error);
          dispatch(toggleSpinner(false));
        }),
    });
  };
