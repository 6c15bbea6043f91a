import type { LoggedUser } from '../../../../base/session';
import type { AppThunk } from '../../../../base/store';
import { t } from '../../../../base/texts';
import { refreshStoredApplications, saveApplications } from '../../../data/modules';
import { commonDataStateActions } from '../../../frame/session';
import { setIsFirstAppRun } from '../../login/formActions';
import { noteRegistrationDue, registerInstances } from '../../modulesAccess/instanceRegistration';
import { idmGroupsStore, PersistentLoggedUser, userTypeStore } from '../../storedUser';
import { log, spinnerDescription, toggleSpinner } from '../formActions';
import { completeFirstRun } from './completeFirstRun';
import { removeOnConnectionChangeHandler } from './connectivity';
import { fail } from './failures';
import { endRun, type Run, RunEnded, whileCurrent } from './run';
import { untilDone } from './untilDone';

/** The sign-in stored who the user is, but then the set-up deleted that together with the last user's. */
async function keepUser(signum: string, user: LoggedUser): Promise<void> {
  await PersistentLoggedUser(signum, user, true);
  await Promise.all(
    [idmGroupsStore, userTypeStore].map((store) => store.storeLocally(user).catch((error) => log.warn(error))),
  );
}

const finish =
  (run: Run): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { signum, pinHash, modules, navigation } = run;
    dispatch(spinnerDescription(t('FirstAppRun.RegisteringModules')));
    // Once its modules are stored, the phone counts as set up. So note first whose it is, for a sign-in without network,
    // and that the modules still have to be registered.
    await whileCurrent(run, keepUser(signum, getState().commonDataState.loggedUser));
    await whileCurrent(run, noteRegistrationDue(signum));
    await whileCurrent(run, saveApplications(modules));
    await untilDone(run, () => registerInstances(signum));
    await whileCurrent(run, dispatch(refreshStoredApplications()));

    endRun(run);
    removeOnConnectionChangeHandler();
    dispatch(toggleSpinner(false));
    dispatch(commonDataStateActions.updatePin(pinHash));
    dispatch(setIsFirstAppRun(false));
    await dispatch(completeFirstRun(signum, pinHash, modules, navigation));
  };

/** Ends a run once all databases and the code have arrived. Until then it shows what is still missing. */
export const finishWhenReady =
  (run: Run): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (run.isFinishing) return;
    const { modules, settled, isCodeThere } = run;
    if (modules.some(({ id }) => !settled.has(id))) {
      dispatch(spinnerDescription(t('FirstAppRun.WaitingForDatabases')));
    } else if (!isCodeThere) {
      dispatch(spinnerDescription(t('FirstAppRun.Downloading')));
    } else {
      run.isFinishing = true;
      const finishing = dispatch(finish(run)).catch((error) => {
        if (!(error instanceof RunEnded)) return dispatch(fail(run, error));
      });
      run.work.push(finishing);
      await finishing;
    }
  };
