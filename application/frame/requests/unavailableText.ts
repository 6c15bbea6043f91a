import { t } from '../../../base/texts';
import { isOffline } from '../../../base/utils/CallbackUtil';
import { isSessionOver } from './offerLogin';

/** What people read in place of a service's own words, where it is not the service that fails them. */
export function unavailableText(): string {
  if (isOffline()) return t('Login.NetworkError');
  if (isSessionOver()) return t('Commons.ConfirmRequestLoginTitle');
  return t('ManagementCockpit.Commons.DataWarehouseAnavailableMessage');
}
