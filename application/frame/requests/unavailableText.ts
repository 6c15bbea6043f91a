import { t } from '../../../base/texts';
import { isOffline } from '../../../base/utils/CallbackUtil';
import { isSessionOver } from './offerLogin';

/** What users read if a service cannot be reached, in place of the service's own words. */
export function unavailableText(otherwise = t('ManagementCockpit.Commons.DataWarehouseAnavailableMessage')): string {
  if (isOffline()) return t('Login.NetworkError');
  if (isSessionOver()) return t('Commons.ConfirmRequestLoginTitle');
  return otherwise;
}
