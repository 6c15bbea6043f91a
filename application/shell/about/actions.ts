import type { AppThunk } from '../../../base/store';
import { getActiveModule } from '../../data/modules';
import { aboutSlice } from './slice';

/** Loads which module the app started with, and which package runs. */
export const retrieveCodePushPkgInfo = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { activeModule: module, codePushPkg: pkg } = await getActiveModule();
  const { codePushDeployments } = getState().commonDataState;
  const nameOfPackage = () => codePushDeployments.find(({ key }) => key && key === pkg?.deploymentKey)?.name;
  dispatch(aboutSlice.actions.LOAD_CODE_PUSH_INFO({ name: module.name || nameOfPackage() || '', pkg, module }));
};
