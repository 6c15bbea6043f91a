import type { AppDispatch } from '../../../../base/store';
import { t } from '../../../../base/texts';
import type { DatabaseError } from '../../../data/databases';
import { registerInstances } from '../../../signIn/modulesAccess/instanceRegistration';
import { log } from '../common';
import { loadApplicationsOptions } from '../list';
import { modulesListUiActions } from '../messages';
import type { FinishDatabases } from './databases';

const { hideMessageTimeout, showError, toggleSpinner } = modulesListUiActions;

/** Registers what came in, so that the server sends changes for it, and tells what did not come. */
export const finishDatabaseDownload =
  (dispatch: AppDispatch, signum: string): FinishDatabases =>
  async (failures, downloadedIds) => {
    // Who signed out meanwhile is told nothing; the next sign-in registers what came in.
    if (dispatch((_, getState) => getState().commonDataState.loggedUser.signum) !== signum) return;
    // Its own spinner would clear the errors that the user has yet to read.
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
