import { setInfrastructureModule } from '../../base/holders/InfrastructureModules';
import { setRowSource } from '../../components/AutocompleteInput';
import { DataAccess } from '../data/access';
import { commonDataState } from '../frame/session';

export function registerInfrastructureModules(): void {
  setInfrastructureModule('Request.setAuthToken', commonDataState.actions.setAuthToken);
  setInfrastructureModule('DatabaseSyncDataSynchronizer.commonDataState', commonDataState);
  setRowSource((sql) => DataAccess.sql.fetchDataFromLocalStorage(sql));
}
