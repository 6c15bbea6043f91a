import type { Navigation } from '../../../../base/navigation';
import { type AppThunk, sliceOf } from '../../../../base/store';
import { t } from '../../../../base/texts';
import { clearFallbackTimer, untilPollEnds } from '../../../data/download';
import { DEFAULT_APPLICATION_ID, fetchUserModules, getDefaultApplication } from '../../../data/modules';
import { commonDataStateActions } from '../../../frame/session';
import { saveOfflinePin } from '../../azure';
import { Initialization } from '../../loading/Initialization';
import { log, showError, spinnerDescription, toggleSpinner } from '../formActions';
import { firstRunSlice, firstAppRunTypes as types } from '../slice';
import { checkConnection, isConnectionLost, setNoConnectionErrorHandlerForInit } from './connectivity';
import { firstRunDatabaseApi, isRefused, type ReportProgress } from './databases';
import { fail, stopAndRollBack } from './failures';
import { finishWhenReady } from './finish';
import { initDevice } from './initDevice';
import { moduleMessage, refusalMessage } from './messages';
import { beginRun, endRun, isCurrent, type Run, RunEnded, untilPhoneIsFree, whileCurrent } from './run';
import { untilDone } from './untilDone';
import { watchDatabases } from './watchDatabases';

const ONLY_DATABASES = { databases: true, applications: false, deployments: false, installation: false };

const fetchModules =
  (run: Run): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(spinnerDescription(t('FirstAppRun.RetrievingModules')));
    const fetchAll = () => fetchUserModules('app');
    const modules = await untilDone(run, fetchAll, (all) => !all).catch((error) => {
      if (error instanceof RunEnded) throw error;
      log.error(error);
      dispatch(showError(moduleMessage(error, [])));
      return [getDefaultApplication()];
    });
    if (modules) {
      run.modules = modules;
      return;
    }
    log.warn('Unable to fetch list of modules.');
    endRun(run);
    dispatch(showError(t('FirstAppRun.CriticalErrorOccurred')));
    dispatch(toggleSpinner(false));
    dispatch(types.SHOW_BACK_TO_LOGIN());
    throw new RunEnded();
  };

/** Removes old databases: one that is left from an earlier attempt would be taken for the new one. */
const clearPhone =
  (run: Run): AppThunk<Promise<void>> =>
  async (dispatch) => {
    // A polling from before the sign-in would fetch the new databases, and not report to this run.
    clearFallbackTimer();
    await whileCurrent(run, untilPollEnds());
    await whileCurrent(run, Initialization.preInitClear());
    await whileCurrent(run, Initialization.rollback(run.signum, run.modules, ONLY_DATABASES));
    await whileCurrent(run, dispatch(commonDataStateActions.setCodePushDeployments()));
  };

const requestDatabases =
  (run: Run, report: ReportProgress): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { signum, pinHash, modules } = run;
    let missing = modules;
    const requestMissing = async () => {
      const goOn = () => isCurrent(run);
      const answers = await firstRunDatabaseApi.requestAllDbs(signum, pinHash, missing, report, goOn);
      const refused = answers.filter(isRefused);
      missing = modules.filter(({ id }) => refused.some(({ applicationId }) => applicationId === id));
      return refused;
    };
    const refused = await untilDone(run, requestMissing, ({ length }) => length > 0);
    const [first] = refused;
    if (!first) return;
    if (await whileCurrent(run, isConnectionLost())) throw first.exception;
    dispatch(showError(refusalMessage(refused, modules)));
    const critical = refused.find(({ applicationId }) => applicationId === DEFAULT_APPLICATION_ID);
    if (critical) throw critical.exception ?? critical;
    for (const { applicationId } of refused) run.settled.add(applicationId);
  };

/** Only what failed in the end is reported. */
async function downloadCode(run: Run, report: ReportProgress, reportError: ReportProgress): Promise<void> {
  let errors: readonly string[] = [];
  const download = () => {
    errors = [];
    return Initialization.downloadDeployments(run.modules, report, (text) => {
      errors = [...errors, text];
    });
  };
  await untilDone(run, download).finally(() => errors.forEach(reportError));
}

const setUp =
  (run: Run, pin: string, identityToken: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const report: ReportProgress = (text) => {
      if (isCurrent(run)) dispatch(spinnerDescription(text));
    };
    const reportError = (text: string) => {
      if (isCurrent(run)) dispatch(showError(text));
    };
    await saveOfflinePin(pin);
    await whileCurrent(run, untilPhoneIsFree());

    report(t('FirstAppRun.RegisteringDevice'));
    run.pinHash = await untilDone(run, () => initDevice(run.signum, pin, identityToken));
    // Ask first, clear later: if the server does not answer, the phone keeps what it has.
    await dispatch(fetchModules(run));
    await dispatch(clearPhone(run));
    await dispatch(requestDatabases(run, report));
    dispatch(watchDatabases(run));
    await downloadCode(run, report, reportError);
    run.isCodeThere = true;
    await dispatch(finishWhenReady(run));
  };

/** Sets the phone up for the user who signed in, with the PIN that they chose. */
export const initApplication =
  (navigation: Navigation): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!checkConnection(dispatch, getState)) return;
    const { signum, identityToken } = getState().commonDataState.loggedUser;
    const { value: pin } = sliceOf(getState(), firstRunSlice).inputs.pin1;
    const run = beginRun(signum, navigation);
    setNoConnectionErrorHandlerForInit(() => void dispatch(stopAndRollBack(run)));
    const work = dispatch(setUp(run, pin, identityToken)).catch((error) => {
      if (!(error instanceof RunEnded)) return dispatch(fail(run, error));
    });
    run.work.push(work);
    await work;
  };
