import type { ModuleDeployment } from '../../../base/session';
import type { AppThunk } from '../../../base/store';
import { commonDataStateTypes as types } from './slice';

const marked = (mark: unknown) => (mark ? 0 : 1);

const inOrder = (one: ModuleDeployment, other: ModuleDeployment): number =>
  marked(one.default) - marked(other.default) ||
  marked(one.static) - marked(other.static) ||
  (one.name ?? '').localeCompare(other.name ?? '');

export const setCodePushDeployments =
  (deployments: readonly ModuleDeployment[] = []): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(types.SET_CODE_PUSH_DEPLOYMENTS({ deployments: [...deployments].sort(inOrder) }));
  };
