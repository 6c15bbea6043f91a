import { getNavigation, setNavigation } from '../../../base/holders/NavigationHolder';
import type { Navigation } from '../../../base/navigation';
import type { AppThunk } from '../../../base/store';
import { t } from '../../../base/texts';
import { orientation } from '../../../device/orientation';
import { removeLogFiles } from '../../data/deviceLog';
import { attachConnectionStatusEventHandler, checkConnectionStatus } from '../../frame/connectivity';
import { commonDataStateActions } from '../../frame/session';
import { prepareForm } from '../online/autoLogin';
import { checkForUpdate as check, removeCheckForUpdateCallback, type UpdateCheckDone } from '../updates';
import { initializationLog } from './initializationLog';
import { loadActiveModuleInfo } from './loadActiveModuleInfo';
import { setUpReinitNotificationListenener } from './reinitNotificationListener';
import * as settingsActions from './settingsActions';
import { loadingSlice } from './slice';

const types = loadingSlice.actions;

export const updateInfoText = (infoText: string) => types.UPDATE_INFO_TEXT({ infoText });
export const onResetState = () => types.RESET_STATE();

/** Every start looks for newer code, however short ago the last one was. */
const checkForUpdate =
  (onDone: UpdateCheckDone): AppThunk<Promise<void>> =>
  (dispatch) => {
    removeCheckForUpdateCallback();
    return check(dispatch, onDone, updateInfoText, (_isVisible, text = '') => updateInfoText(text));
  };

/** What is missing has a default, and the sign-in screen is the way to help: no step may keep anybody from it. */
async function attempt(step: () => unknown): Promise<void> {
  try {
    await step();
  } catch (error) {
    initializationLog.error(error);
  }
}

const prepare =
  (navigation: Navigation): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const say = (key: string) => dispatch(updateInfoText(t(key)));
    setNavigation(navigation);

    say('LoadingView.UserSettings');
    await attempt(settingsActions.setupSettingsAsync);
    await attempt(() => dispatch(settingsActions.updateThemeValue(commonDataStateActions)));

    say('LoadingView.ConnectionType');
    await attempt(() => dispatch(checkConnectionStatus()));
    await attempt(attachConnectionStatusEventHandler);

    say('LoadingView.ActiveModule');
    await attempt(() => loadActiveModuleInfo(dispatch));
    dispatch(setUpReinitNotificationListenener(commonDataStateActions, navigation));

    await attempt(() => dispatch(prepareForm()));
    getNavigation()?.navigate('Login', { fromLoadingScreen: true });
    await attempt(removeLogFiles);
  };

/** Starts the app. Newer code restarts it; otherwise the rest follows once the check for it has ended. */
export const onInitialize =
  (navigation: Navigation): AppThunk<Promise<void>> =>
  async (dispatch) => {
    void attempt(orientation.lockToPortrait);
    void dispatch(checkForUpdate(() => void dispatch(prepare(navigation))));
  };

export const loadingViewActions = { onInitialize, onResetState, updateInfoText, ...settingsActions };
