import { t } from '../../../base/texts';
import { isOffline } from '../../../base/utils/CallbackUtil';

/** What people read in place of a service's own words: without network it is not the service that fails them. */
export const unavailableText = (): string =>
  t(isOffline() ? 'Login.NetworkError' : 'ManagementCockpit.Commons.DataWarehouseAnavailableMessage');
