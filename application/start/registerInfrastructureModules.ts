import { setInfrastructureModule } from '../../base/holders/InfrastructureModules';
import { setMissingScreen } from '../../base/lazyScreen';
import { Logger } from '../../base/log/Logger';
import { setRowSource } from '../../components/AutocompleteInput';
import { DataAccess } from '../data/access';
import { setSessionEnd } from '../frame/actions/ExitApplication';
import { commonDataState } from '../frame/session';
import { logOffGateway } from '../signIn/signOut/logOffGateway';
import { MissingScreen } from './MissingScreen';

export function registerInfrastructureModules(): void {
  setInfrastructureModule('Request.setAuthToken', commonDataState.actions.setAuthToken);
  setInfrastructureModule('DatabaseSyncDataSynchronizer.commonDataState', commonDataState);
  setSessionEnd(() => logOffGateway(new Logger('ExitApplication')));
  setMissingScreen(MissingScreen);
  setRowSource((sql) => DataAccess.sql.fetchDataFromLocalStorage(sql));
}
