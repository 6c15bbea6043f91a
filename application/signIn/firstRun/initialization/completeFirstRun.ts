import type { Navigation, Routes } from '../../../../base/navigation';
import { type AppThunk, sliceOf } from '../../../../base/store';
import { answerWaitingApp } from '../../../companionApps/launcher';
import { setActiveDb } from '../../../data/databases';
import { Dispatcher } from '../../../data/dispatcher';
import type { AvailableApplication } from '../../../data/modules';
import { setUpSyncDataAfterResumeHandler } from '../../../data/syncPackages';
import { navigateAfterLogin, navigationReset } from '../../../frame/actions/CommonActions';
import { startMaintainingSession } from '../../gateway/watchdog';
import { PersistentLoggedUser } from '../../storedUser';
import { log, toggleSpinner } from '../formActions';
import { firstRunSlice, firstAppRunTypes as types } from '../slice';

type Modules = readonly AvailableApplication[];

/** A user with several modules chooses one first. With `params` that screen opens in any case. */
function openApp(navigation: Navigation, modules: Modules, params?: Routes['ModulesListScreen']): void {
  if (modules.length > 1 || params) {
    navigationReset(1, navigation, { routeName: 'Main' }, { routeName: 'ModulesListScreen', params });
  } else {
    navigateAfterLogin(navigation);
  }
  void answerWaitingApp();
}

const warn = (error: unknown) => log.warn(error);

/** Opens the app for its new user. If there were errors, they stay on the screen until the user presses "Continue". */
export const completeFirstRun =
  (signum: string, pinHash: string, modules: Modules, navigation: Navigation): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { loggedUser } = getState().commonDataState;
    try {
      // Set this first: the first screen may read data at once.
      await setActiveDb(signum, pinHash);
      // Adds what the new databases know of the user.
      void PersistentLoggedUser(signum, loggedUser);
    } catch (error) {
      warn(error);
    }
    // The sign-in did not start these: until now there was nothing to keep in step with the server.
    Dispatcher.start().catch(warn);
    setUpSyncDataAfterResumeHandler();
    startMaintainingSession();

    if (sliceOf(getState(), firstRunSlice).errors.length === 0) return openApp(navigation, modules);
    dispatch(types.TOGGLE_CONTINUE_BUTTON({ showContinueButton: true, showUploadLogs: true, apps: modules }));
    dispatch(toggleSpinner(false));
  };

export const navigateAfterInit =
  (navigation: Navigation): AppThunk =>
  (_dispatch, getState) => {
    const { apps } = sliceOf(getState(), firstRunSlice);
    // If nothing but the default module is there, the list of the others did not come.
    openApp(navigation, apps, apps.length > 1 ? undefined : { automaticRefresh: 'true' });
  };

export const navigateToFeedback =
  (navigation: Navigation): AppThunk =>
  (_dispatch, getState) => {
    // The feedback form attaches the log, so the errors must stand there.
    for (const error of sliceOf(getState(), firstRunSlice).errors) log.error(error);
    const subject = 'Initialization error';
    navigation.navigate('LockedFeedbackView', { subject, content: subject, attachLogs: true });
  };
