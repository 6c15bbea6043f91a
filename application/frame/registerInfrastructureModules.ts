import { setInfrastructureModule } from '../../base/holders/InfrastructureModules';
import { commonDataState } from './session';

export function registerInfrastructureModules(): void {
  setInfrastructureModule('Request.setAuthToken', commonDataState.actions.setAuthToken);
  setInfrastructureModule('DatabaseSyncDataSynchronizer.commonDataState', commonDataState);
}
