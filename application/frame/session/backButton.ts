import { type Navigation, paramsOf, type RouteEntry, type RouteState } from '../../../base/navigation';
import type { AppThunk } from '../../../base/store';
import { appProcess } from '../../../device/app';
import { navigationReset } from '../actions/CommonActions';
import { exitApplication } from '../actions/ExitApplication';
import { isAboveOpenWork } from './openWork';
import { log } from './slice';

const MAIN: RouteEntry = { routeName: 'Main' };
const LAST_SCREENS = ['Main', 'FirstAppRunView', 'ForcedModuleSwitchScreen', 'LockedFeedbackView'];

/** Whether the back key closes the app here, if the user agrees. */
function isLastScreen(state: RouteState): boolean {
  // Whoever has pressed a companion app's tile can go back there.
  if (state.routeName === 'AppsWizard') return !paramsOf<'AppsWizard'>({ state }).launchedFromTile;
  return LAST_SCREENS.includes(state.routeName);
}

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
        else if (isLastScreen(routeState)) void exitApplication(true);
        else navigation.goBack(key);
      } catch (error) {
        log.error(error);
        void exitApplication(false);
      }
    });
  };
