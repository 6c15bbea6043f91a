import type { ModuleDeployment } from '../../../../base/session';
import { type AppThunk, sliceOf } from '../../../../base/store';
import { t } from '../../../../base/texts';
import { CodePushService } from '../../../data/modules';
import { noteUser } from '../../../frame/session/signedInUser';
import { checkFreeSpace, log } from '../common';
import { loadApplicationsOptions } from '../list';
import { modulesListUiActions, untilSignOut } from '../messages';
import { modulesListSlice } from '../slice';
import { type FinishDatabases, requestModuleDatabases } from './databases';
import { finishDatabaseDownload } from './finishDatabaseDownload';
import { downloadDeploymentOptions } from './packages';
import { restartPrompt } from './restartPrompt';

const { hideMessageTimeout, showError, toggleSpinner } = modulesListUiActions;

function failureText(error: unknown, modules: number): string {
  const { CodePushError, ErrorTypes } = CodePushService;
  if (!(error instanceof CodePushError) || error.type !== ErrorTypes.NO_SPACE) return t('CodePush.DownloadingAllError');
  const required = (error.requiredSpace() ?? 0) * modules;
  return required ? t('Commons.NoSpaceLeftRequired', { required }) : t('Commons.NoSpaceLeft');
}

const download =
  (options: readonly ModuleDeployment[], override: boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isTheirs = noteUser();
    const { signum } = getState().commonDataState.loggedUser;
    const tell = finishDatabaseDownload(dispatch, signum);
    let areDatabasesDone = false;
    const finish: FinishDatabases = (...result) => {
      areDatabasesDone = true;
      return tell(...result);
    };
    const databases = await requestModuleDatabases(options, dispatch, getState, finish, override);
    if (!isTheirs()) return;
    const { packages, isIncompatible } = await downloadDeploymentOptions(options, dispatch);
    if (isIncompatible) return dispatch(loadApplicationsOptions(false));

    if (databases.requests.length === 0) {
      await finish(databases.errors, databases.downloaded);
    } else if (!areDatabasesDone) {
      dispatch(toggleSpinner(true, t('CodePush.WaitingForDatabases')));
    } else {
      // Large packages may arrive after the databases.
      dispatch(toggleSpinner(false));
      hideMessageTimeout(dispatch);
    }
    // Wait for the databases: after a restart the app would no longer fetch them.
    databases.settled
      .then(() => (isTheirs() ? restartPrompt(getState, packages) : undefined))
      .catch((error) => log.error(error));
  };

/** Downloads the modules' code and the missing databases; with `override`, all their databases again. */
export const downloadApplications = (options?: readonly ModuleDeployment[], override = false) =>
  untilSignOut<Promise<void>>(async (dispatch, getState) => {
    const chosen = options ?? sliceOf(getState(), modulesListSlice).deploymentOptions;
    try {
      if (await checkFreeSpace()) await dispatch(download(chosen, override));
    } catch (error) {
      dispatch(toggleSpinner(false));
      dispatch(showError(failureText(error, chosen.length)));
      log.error(error);
      hideMessageTimeout(dispatch);
    }
  });
