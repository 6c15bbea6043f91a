import type { AppThunk } from '../../../base/store';
import { t } from '../../../base/texts';
import { CustomModal } from '../../../components/ModalWindow';
import {
  CodePushService,
  DEFAULT_APPLICATION_ID,
  type ReportedPackage,
  type SyncStatusCallback,
  setActiveModuleId,
} from '../../data/modules';
import { addExecuteBeforeExit } from '../../frame/actions/ExitApplication';
import { noteUser } from '../../frame/session/signedInUser';
import { storeCredentialsForAutologin } from '../../signIn/restart';
import type { ProgressKeys } from '../../signIn/updates/progressText';
import { activeModuleRemovedPrompt } from '../../signIn/whileSignedIn/activeModuleRemovedPrompt';
import { checkFreeSpace, log, prepareDownloadingDescription, STORE_NAME } from './common';
import { synchronizeApplications } from './list';
import { modulesListUiActions, untilSignOut } from './messages';
import { type DeploymentOption, types } from './slice';

const { showError, spinnerDescription, toggleSpinner } = modulesListUiActions;
const { ErrorTypes, SyncStatus } = CodePushService;

function whyNot({ current, haveDb, disabled }: DeploymentOption): readonly [log: string, key: string] | undefined {
  if (current) return ['is already activated', 'CodePush.DisabledAlert.Active'];
  if (!haveDb) return ['has no downloaded database', 'CodePush.DisabledAlert.NoDatabase'];
  if (disabled) return ['has been disabled', 'CodePush.DisabledAlert.Disabled'];
  return undefined;
}

const PROGRESS: Readonly<Record<string, ProgressKeys>> = {
  [SyncStatus.INSTALLING_LOCAL_PACKAGE]: ['CodePush.InstallingLocalApplicationUpdate', 'CodePush.InstallingLocal'],
  [SyncStatus.DOWNLOADING_PACKAGE]: ['CodePush.DownloadingApplicationUpdate', 'CodePush.Downloading'],
  [SyncStatus.INSTALLING_UPDATE]: ['CodePush.InstallingApplicationUpdate', 'CodePush.Installing'],
};

const fail =
  (text: string): AppThunk =>
  (dispatch) => {
    dispatch(toggleSpinner(false));
    dispatch(showError(text));
  };

const showStatus =
  (option: DeploymentOption, status: string, label?: string, pkg?: ReportedPackage): AppThunk =>
  (dispatch) => {
    const keys = PROGRESS[status];
    if (keys) dispatch(spinnerDescription(prepareDownloadingDescription(option, label, pkg, keys)));
    else if (status === SyncStatus.UPDATE_AND_BACKUP_PREVIOUS_PACKAGE) {
      dispatch(spinnerDescription(t('CodePush.BackingUpPrevious')));
    } else if (status === SyncStatus.NO_PACKAGE) dispatch(fail(t('CodePush.NoPackage')));
  };

/** Installs the module's code. Answers whether the app is about to restart into it. */
const install =
  (option: DeploymentOption): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const isTheirs = noteUser();
    dispatch(types.SYNC_DEPLOYMENT());
    let isRestarting = false;
    const syncStatusChangeCallback: SyncStatusCallback = (...report) => dispatch(showStatus(option, ...report));
    try {
      await CodePushService.switchDeployment({
        deploymentDescObject: option,
        beforeRestartCallback: async () => {
          // The code may have taken long to come, and the next user may not use this module.
          isRestarting = isTheirs();
          if (isRestarting) await storeCredentialsForAutologin(getState);
          return isRestarting;
        },
        upToDateCallback: (isIncompatible) => {
          log.warn(
            isIncompatible
              ? 'New version of this modules is targeted to a newer version of the application.'
              : 'Current module is identical with the selected one.',
          );
          const text = isIncompatible
            ? t('CodePush.IncompatibleBinary', { store: STORE_NAME })
            : t('CodePush.ModulesIdentical');
          dispatch(fail(text));
        },
        syncStatusChangeCallback,
      });
    } catch (error) {
      log.error(error);
      isRestarting = false;
      const isFull = (error as { type?: string }).type === ErrorTypes.NO_SPACE;
      dispatch(fail(t(isFull ? 'Commons.NoSpaceLeft' : 'CodePush.SyncDeploymentError')));
    }
    return isRestarting;
  };

/** Switches to another module, which restarts the app. The phone must have its database. */
export const switchDeployment = (option: DeploymentOption) =>
  untilSignOut<Promise<void>>(async (dispatch, getState) => {
    const reason = whyNot(option);
    if (reason) {
      log.info(`Module ${option.name} ${reason[0]}`);
      CustomModal({ title: t('CodePush.DisabledAlert.Title'), content: t(reason[1]) });
      return;
    }
    const isTheirs = noteUser();
    if (!(await checkFreeSpace())) return;

    const { activeModuleRemoved, selectedModuleRemoved } = await dispatch(synchronizeApplications(option, false));
    if (selectedModuleRemoved) {
      if (activeModuleRemoved) await activeModuleRemovedPrompt(getState);
      dispatch(toggleSpinner(false));
      if (!activeModuleRemoved) dispatch(showError(t('CodePush.SelectedModuleRemoved')));
      return;
    }
    if (isTheirs() && (await dispatch(install(option)))) return;
    dispatch(toggleSpinner(false));
    // The running module is gone from the phone, so the app cannot go on with it.
    if (activeModuleRemoved) await activeModuleRemovedPrompt(getState);
  });

/** When a user without the running module leaves the app, the next start runs the default one. */
export function attachExitAction(): void {
  addExecuteBeforeExit(async () => {
    await CodePushService.resetDynamicDeployment();
    await setActiveModuleId(DEFAULT_APPLICATION_ID);
  });
}
