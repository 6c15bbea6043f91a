import type { ModuleDeployment } from '../../../base/session';
import type { AppThunk } from '../../../base/store';
import { removeDuplicatesBy } from '../../../base/utils/stringUtils';
import { setCodePushDeployments } from '../../frame/session/deployments';
import { isAvailableOffline } from './codePush/packages';
import { retrieveStoredApplications } from './storedApplications';

type Entry = ModuleDeployment | undefined | null;

/** Adds `list` to the held deployments or replaces them by it, then marks those whose package is on the phone. */
export const updateDownloadedStatus =
  (list: readonly Entry[] = [], replace = false): AppThunk<Promise<readonly ModuleDeployment[]>> =>
  async (dispatch, getState) => {
    const held = replace ? [] : getState().commonDataState.codePushDeployments;
    const present = [...held, ...list].filter((entry): entry is ModuleDeployment =>
      Boolean(entry && (entry.key || entry.default)),
    );
    const deployments: ModuleDeployment[] = [];
    for (const entry of removeDuplicatesBy(({ key }) => key || undefined, present)) {
      deployments.push({ ...entry, downloaded: await isAvailableOffline(entry.key ?? '') });
    }
    await dispatch(setCodePushDeployments(deployments));
    return deployments;
  };

export const refreshStoredApplications = (): AppThunk<Promise<void>> => async (dispatch) => {
  const modules = await retrieveStoredApplications();
  const deployments = modules.flatMap(({ name, deployments = [] }) =>
    deployments.map((deployment) => ({ ...deployment, name })),
  );
  await dispatch(updateDownloadedStatus(deployments, true));
};
