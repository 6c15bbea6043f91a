import type { ModuleDeployment } from '../../../base/session';
import { SettingsService } from '../../../base/settings';
import type { AppThunk } from '../../../base/store';
import { t } from '../../../base/texts';
import { checkDbExist } from '../../data/databases';
import { hasDeployment, refreshStoredApplications, retrieveStoredApplications } from '../../data/modules';
import { SynchronizeModuleHelper } from '../../signIn/modulesAccess';
import { activeModuleRemovedPrompt } from '../../signIn/whileSignedIn/activeModuleRemovedPrompt';
import { log } from './common';
import { loadCurrentDeploymentKey } from './currentDeployment';
import { modulesListUiActions, untilSignOut } from './messages';
import { type DeploymentOption, types } from './slice';

const { hideMessageTimeout, toggleSpinner } = modulesListUiActions;

async function optionsOf(
  deployments: readonly ModuleDeployment[],
  runningKey: string | undefined,
  signum: string,
): Promise<DeploymentOption[]> {
  const showDisabled = SettingsService.getShowDisabledModules();
  const modules = await retrieveStoredApplications();
  const options: DeploymentOption[] = [];
  for (const deployment of deployments) {
    const module = modules.find((each) => hasDeployment(each, [deployment.key ?? '']));
    const disabled = Boolean(module?.disabled);
    if (!module || (disabled && !showDisabled)) continue;
    const haveDb = await checkDbExist(signum, module.id);
    options.push({ ...deployment, haveDb, current: deployment.key === runningKey, disabled });
  }
  return [...options.filter(({ disabled }) => !disabled), ...options.filter(({ disabled }) => disabled)];
}

/** Makes the rows show what is on the phone now. */
export const loadApplicationsOptions =
  (showSpinner = true): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (showSpinner) dispatch(toggleSpinner(true));
    try {
      // The sign-in may not have read them yet.
      await dispatch(refreshStoredApplications());
      const runningKey = await loadCurrentDeploymentKey(dispatch);
      const { codePushDeployments, loggedUser } = getState().commonDataState;
      const deploymentOptions = await optionsOf(codePushDeployments, runningKey, loggedUser.signum);
      dispatch(types.LOAD_DEPLOYMENT_OPTIONS({ deploymentOptions }));
    } finally {
      if (showSpinner) dispatch(toggleSpinner(false));
    }
  };

interface RemovedModules {
  readonly selectedModuleRemoved: boolean;
  readonly activeModuleRemoved: boolean;
}

/** Asks the server which modules the user may use. With `autoHide` false the spinner stays, and the caller ends it. */
export const synchronizeApplications = (selected?: DeploymentOption, autoHide = true) =>
  untilSignOut<Promise<RemovedModules>>(async (dispatch, getState) => {
    const show = (isSpinnerVisible: boolean, spinnerDescription: string, errors?: readonly string[]) =>
      dispatch(types.REFRESHING_APPLICATIONS({ isSpinnerVisible, spinnerDescription, errors }));
    show(true, t('CodePush.RefreshingApplicationAccess'));
    let removed: RemovedModules = { selectedModuleRemoved: false, activeModuleRemoved: false };
    let errors: readonly string[];
    try {
      const { signum } = getState().commonDataState.loggedUser;
      const question = { signum, selectedDeployment: selected?.key };
      const { selectedModuleRemoved, activeModuleRemoved, ...access } = await SynchronizeModuleHelper(question);
      removed = { selectedModuleRemoved, activeModuleRemoved };
      errors = access.errors.map((key) => t(key));
      if (activeModuleRemoved && !selected) {
        await activeModuleRemovedPrompt(getState);
        errors = [];
      }
      await dispatch(loadApplicationsOptions(false));
    } catch (error) {
      log.error(error);
      errors = [t('CodePush.SynchronizeApplicationsError')];
    }
    show(!autoHide, errors.length > 0 ? '' : t('CodePush.RefreshingApplicationAccessDone'), errors);
    if (autoHide) hideMessageTimeout(dispatch);
    return removed;
  });
