import type { AppDispatch } from '../../../base/store';
import { getActiveModule, phonePlatform } from '../../data/modules';
import { log } from './common';
import { types } from './slice';

export async function loadCurrentDeploymentKey(dispatch: AppDispatch): Promise<string | undefined> {
  try {
    const { activeModule, codePushPkg } = await getActiveModule();
    const own = activeModule.deployments?.find(({ OS }) => OS === phonePlatform());
    const currentDeployment = codePushPkg?.deploymentKey || own?.key;
    dispatch(types.LOAD_DEPLOYMENT_KEY({ currentDeployment: currentDeployment ?? '' }));
    return currentDeployment;
  } catch (error) {
    log.error(error);
    return undefined;
  }
}
