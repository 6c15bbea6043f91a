import type { AppThunk } from '../../../../base/store';
import { t } from '../../../../base/texts';
import { DatabaseError } from '../../../data/databases';
import { setUpFallbackTimer } from '../../../data/download';
import { DEFAULT_APPLICATION_ID } from '../../../data/modules';
import { log, showError, spinnerDescription } from '../formActions';
import { fail } from './failures';
import { finishWhenReady } from './finish';
import { isSpaceMissing, moduleMessage } from './messages';
import { isCurrent, type Run } from './run';

/** Ends the run when the default module fails, since nothing works without it. Other modules can be fetched later. */
const databaseFailed =
  (run: Run, moduleId: string, error: unknown): AppThunk =>
  (dispatch) => {
    if (run.settled.has(moduleId)) return;
    if (moduleId === DEFAULT_APPLICATION_ID || isSpaceMissing(error)) {
      void dispatch(fail(run, error));
      return;
    }
    run.settled.add(moduleId);
    log.error(error);
    dispatch(showError(moduleMessage(error, run.modules)));
  };

/** Fetches the requested databases as they become ready. */
export const watchDatabases =
  (run: Run): AppThunk =>
  (dispatch) => {
    const isOver = () => !isCurrent(run) || run.isFinishing;
    const { signum, modules, settled } = run;

    const changed = (error?: unknown, moduleId?: string) => {
      if (isOver()) return;
      if (error && moduleId) dispatch(databaseFailed(run, moduleId, error));
      else if (error) void dispatch(fail(run, error));
      else if (moduleId) {
        const name = modules.find(({ id }) => id === moduleId)?.name;
        dispatch(spinnerDescription(t('FirstAppRun.DownloadingDb', { name })));
      }
    };

    const looked = (downloadedIds: readonly string[], isNoneWorking: boolean) => {
      if (isOver()) return;
      for (const id of downloadedIds) settled.add(id);
      const unknown = isNoneWorking ? modules.filter(({ id }) => !settled.has(id)) : [];
      for (const { id } of unknown) {
        const message = 'The database service does not know the request any more';
        dispatch(databaseFailed(run, id, new DatabaseError({ applicationId: id, message })));
      }
      if (!isOver()) void dispatch(finishWhenReady(run));
    };

    setUpFallbackTimer(signum, changed, looked);
  };
