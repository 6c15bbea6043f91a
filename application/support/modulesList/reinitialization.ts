import type { AppThunk } from '../../../base/store';
import { askUser } from '../../../components/ModalWindow/askUser';
import { retrieveStoredApplications } from '../../data/modules';
import { log } from './common';
import { downloadApplications } from './downloads/downloadApplications';
import type { DeploymentOption } from './slice';

/** Asks first, then replaces the module's database by a new one. */
export const confirmReinitialization =
  (option: DeploymentOption): AppThunk =>
  (dispatch) =>
    askUser({
      title: 'CodePush.DatabaseReinitializationDialogTitle',
      content: 'CodePush.DatabaseReinitializationDialogText',
      values: { name: option.name },
      onYes: () => void dispatch(downloadApplications([option], true)),
    });

/** The server wants to make these modules' databases anew. This asks the user when. */
export const promptModulesReinitialization =
  (moduleIds: readonly string[]): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const modules = moduleIds.length > 0 ? await retrieveStoredApplications(moduleIds) : [];
    if (modules.length === 0) return;
    const deployments = modules.flatMap(({ name, deployments = [] }) =>
      deployments.map((deployment) => ({ ...deployment, name })),
    );
    askUser({
      title: 'CodePush.ForcedReinitializationDialogTitle',
      content: 'CodePush.ForcedReinitializationDialogText',
      values: { modules: `\n${modules.map(({ name }) => `${name}\n`).join('')}` },
      onNo: () => log.info('Forced reinitialization rejected by the user'),
      onYes: () => void dispatch(downloadApplications(deployments, true)),
    });
  };
