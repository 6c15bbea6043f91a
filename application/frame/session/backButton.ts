import type { Navigation, RouteEntry } from '../../../base/navigation';
import type { AppThunk } from '../../../base/store';
import { appProcess } from '../../../device/app';
import { navigationReset } from '../actions/CommonActions';
import { exitApplication } from '../actions/ExitApplication';
import { isAboveOpenWork } from './openWork';
import { log } from './slice';

const MAIN: RouteEntry = { routeName: 'Main' };
const LAST_SCREENS = ['Main', 'FirstAppRunView', 'ForcedModuleSwitchScreen', 'LockedFeedbackView', 'AppsWizard'];

export const navigateIfNotCurrent =
  (navigation: Navigation, target: RouteEntry, reset = false): AppThunk<Promise<void>> =>
  async (_dispatch, getState) => {
    const isCurrent = getState().commonDataState.routeState.routeName === target.routeName;
    if (!isCurrent) navigation.navigate(target.routeName, target.params);
    else if (reset) navigationReset(1, navigation, MAIN, target);
  };

/** Answers the phone's back key by this navigation, in place of the one before. */
export const phisicalBackButtonAction =
  (navigation: Navigation): AppThunk<Promise<void>> =>
  async (_dispatch, getState) => {
    appProcess.setBackKeyHandler(() => {
      try {
        if (navigation.closeDrawer()) return;
        const { routeState } = getState().commonDataState;
        const { routeName, key } = routeState;
        if (routeName === 'SettingsView') navigationReset(0, navigation, MAIN);
        else if (isAboveOpenWork(routeState)) navigation.goBack(key);
        else if (!routeName || routeName === 'Login') void exitApplication(false);
        else if (LAST_SCREENS.includes(routeName)) void exitApplication(true);
        else navigation.goBack(key);
      } catch (error) {
        log.error(error);
        void exitApplication(false);
      }
    });
  };
