import { getNavigation, setNavigation } from '../../../base/holders/NavigationHolder';
import type { Navigation } from '../../../base/navigation';
import type { AppThunk } from '../../../base/store';
import { t } from '../../../base/texts';
import { orientation } from '../../../device/orientation';
import { removePickedPictures } from '../../../device/pictures/copies';
import { removeLogFiles } from '../../data/deviceLog';
import { removeCutOffDownloads } from '../../data/download';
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

/** Looks for newer code at every start, however recent the last look was. */
const checkForUpdate =
  (onDone: UpdateCheckDone): AppThunk<Promise<void>> =>
  (dispatch) => {
    removeCheckForUpdateCallback();
    return check(dispatch, onDone, updateInfoText, (_isVisible, text = '') => updateInfoText(text));
  };

/** A step that fails must not keep the user from the sign-in screen: what it did not load has a default. */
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
    for (const remove of [removeLogFiles, removeCutOffDownloads, removePickedPictures]) await attempt(remove);
  };

/** Starts the app. It first looks for newer code, which restarts the app. If there is none, the other steps follow. */
export const onInitialize =
  (navigation: Navigation): AppThunk<Promise<void>> =>
  async (dispatch) => {
    void attempt(orientation.lockToPortrait);
    void dispatch(checkForUpdate(() => void dispatch(prepare(navigation))));
  };

export const loadingViewActions = { onInitialize, onResetState, updateInfoText, ...settingsActions };
