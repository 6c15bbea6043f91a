import { log } from './common';
import { loadCurrentDeploymentKey } from './currentDeployment';
import { downloadApplications } from './downloads/downloadApplications';
import { displayInfo } from './information';
import { loadApplicationsOptions, synchronizeApplications } from './list';
import { modulesListUiActions } from './messages';
import { confirmReinitialization, promptModulesReinitialization } from './reinitialization';
import { attachExitAction, switchDeployment } from './switchDeployment';
import { enterList, leaveList } from './visits';

export const modulesListActions = {
  ...modulesListUiActions,
  log,
  enterList,
  leaveList,
  displayInfo,
  loadCurrentDeploymentKey,
  switchDeployment,
  loadApplicationsOptions,
  synchronizeApplications,
  attachExitAction,
  downloadApplications,
  confirmReinitialization,
  promptModulesReinitialization,
};
