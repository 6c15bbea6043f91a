import { setInfrastructureModule } from '../../base/holders/InfrastructureModules';
import { Logger } from '../../base/log/Logger';
import { setRowSource } from '../../components/AutocompleteInput';
import { DataAccess } from '../data/access';
import { setSessionEnd } from '../frame/actions/ExitApplication';
import { commonDataState } from '../frame/session';
import { logOffGateway } from '../signIn/signOut/logOffGateway';

export function registerInfrastructureModules(): void {
  setInfrastructureModule('Request.setAuthToken', commonDataState.actions.setAuthToken);
  setInfrastructureModule('DatabaseSyncDataSynchronizer.commonDataState', commonDataState);
  setSessionEnd(() => logOffGateway(new Logger('ExitApplication')));
  setRowSource((sql) => DataAccess.sql.fetchDataFromLocalStorage(sql));
}
