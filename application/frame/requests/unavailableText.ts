import { getStore } from '../../../base/holders/storeHolder';
import { t } from '../../../base/texts';

/** What people read in place of a service's own words: without network it is not the service that fails them. */
export const unavailableText = (): string =>
  getStore()?.getState().commonDataState.isOfflineMode
    ? t('Login.NetworkError')
    : t('ManagementCockpit.Commons.DataWarehouseAnavailableMessage');
