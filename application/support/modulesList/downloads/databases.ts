import type { ModuleDeployment } from '../../../../base/session';
import type { AppDispatch, AppState } from '../../../../base/store';
import { t } from '../../../../base/texts';
import { checkDbExist, ErrorTypes } from '../../../data/databases';
import { type AcceptedRequest, requestDbInit } from '../../../data/download';
import { type AvailableApplication, getApplicationsFroDeploymentsKeys } from '../../../data/modules';
import { noteUser } from '../../../frame/session/signedInUser';
import { noteRegistrationDue } from '../../../signIn/modulesAccess/instanceRegistration';
import { log } from '../common';
import { modulesListUiActions } from '../messages';
import { watchDatabases } from './watchDatabases';

const { showError, spinnerDescription, toggleSpinner } = modulesListUiActions;

/** A module whose database did not arrive, with the reason if there is one. */
export interface DatabaseFailure {
  readonly application: AvailableApplication;
  readonly error?: unknown;
}

export type FinishDatabases = (failures: readonly DatabaseFailure[], downloadedIds: readonly string[]) => Promise<void>;

export interface RequestedDatabases {
  readonly requests: readonly AcceptedRequest[];
  /** These two lists grow while databases arrive. */
  readonly errors: readonly DatabaseFailure[];
  readonly downloaded: readonly string[];
  /** Settles when no more databases will come for this run, and the user has read how it went. */
  readonly settled: Promise<void>;
}

async function modulesToRequest(options: readonly ModuleDeployment[], signum: string, override: boolean) {
  const modules = await getApplicationsFroDeploymentsKeys(options.flatMap(({ key }) => key ?? []));
  if (override) return modules;
  const missing: AvailableApplication[] = [];
  for (const module of modules) {
    if (!(await checkDbExist(signum, module.id))) missing.push(module);
  }
  return missing;
}

/** Asks the server to make the missing databases, or all of them. Then fetches each one when it is ready. */
export async function requestModuleDatabases(
  options: readonly ModuleDeployment[],
  dispatch: AppDispatch,
  getState: () => AppState,
  finish: FinishDatabases,
  override = false,
): Promise<RequestedDatabases> {
  const isTheirs = noteUser();
  const { signum, pin } = getState().commonDataState.loggedUser;
  const requests: AcceptedRequest[] = [];
  const errors: DatabaseFailure[] = [];
  const downloaded: string[] = [];
  const modules = await modulesToRequest(options, signum, override);

  if (modules.length > 0) dispatch(toggleSpinner(true, t('CodePush.RequestingDatabases')));
  for (const application of modules) {
    // Each request ends an earlier one for the same module, which may be the next user's by now.
    if (!isTheirs()) break;
    try {
      requests.push(await requestDbInit(signum, application.id, pin));
    } catch (error) {
      errors.push({ application, error });
    }
  }
  if (requests.length === 0 || !isTheirs()) return { requests, errors, downloaded, settled: Promise.resolve() };

  const find = (moduleId: string) => modules.find(({ id }) => id === moduleId);
  const isMissing = ({ id }: AvailableApplication) => !downloaded.includes(id);
  const settled = new Promise<void>((resolve) => {
    void watchDatabases(signum, {
      begun: (moduleId) => {
        const module = find(moduleId);
        if (!module) return;
        // Note this first: if the app ends right after the download, the next sign-in registers the database.
        noteRegistrationDue(signum).catch((error) => log.error(error));
        dispatch(spinnerDescription(t('CodePush.DownloadingDb', { name: module.name })));
      },
      failed: (moduleId, error) => {
        const application = find(moduleId);
        if (!application) return;
        errors.push({ application, error });
        if ((error as { type?: string }).type !== ErrorTypes.NO_SPACE) return;
        dispatch(toggleSpinner(false));
        dispatch(showError(t('Commons.NoSpaceLeft')));
      },
      looked: (downloadedIds, isNoneWorking) => {
        downloaded.push(...downloadedIds.filter(find));
        const missing = modules.filter(isMissing);
        const isOver = isNoneWorking || missing.length === 0;
        if (isOver) {
          errors.push(...missing.map((application) => ({ application })));
          // A database that failed at first may have arrived later.
          const failures = errors.filter(({ application }) => isMissing(application));
          resolve(finish(failures, downloaded));
        } else {
          dispatch(spinnerDescription(t('CodePush.WaitingForDatabases')));
        }
        return isOver;
      },
    });
  });
  return { requests, errors, downloaded, settled };
}
