import type { AppDispatch } from '../../../../base/store';
import { t } from '../../../../base/texts';
import type { DatabaseError } from '../../../data/databases';
import { registerInstances } from '../../../signIn/modulesAccess/instanceRegistration';
import { log } from '../common';
import { loadApplicationsOptions } from '../list';
import { modulesListUiActions } from '../messages';
import type { FinishDatabases } from './databases';

const { hideMessageTimeout, showError, toggleSpinner } = modulesListUiActions;

/** Registers the new databases, so that the server sends changes for them. Tells the user which ones are missing. */
export const finishDatabaseDownload =
  (dispatch: AppDispatch, signum: string): FinishDatabases =>
  async (failures, downloadedIds) => {
    // The user has signed out. Their next sign-in will register the databases.
    if (dispatch((_, getState) => getState().commonDataState.loggedUser.signum) !== signum) return;
    // Without a spinner: it would clear the errors, which the user has not read yet.
    const reloaded = dispatch(loadApplicationsOptions(false)).catch((error) => log.error(error));

    for (const { error } of failures) {
      const { applicationId, message } = (error ?? {}) as Partial<DatabaseError>;
      if (error) log.error(`Module id: ${applicationId}, ${message || error}`);
    }
    const names = new Set(failures.map(({ application }) => application.name));
    if (names.size > 0) {
      dispatch(showError([...names].map((name) => t('CodePush.DbNotExist', { name })).join('\n')));
    }
    let result: string | undefined;
    if (downloadedIds.length > 0) {
      try {
        await registerInstances(signum, downloadedIds);
        result = t('CodePush.DownloadFinished');
      } catch (error) {
        log.error(error);
        dispatch(showError(t('CodePush.AppInstanceRegistrationFailed')));
      }
    }
    await reloaded;
    dispatch(toggleSpinner(false, result));
    hideMessageTimeout(dispatch);
  };
