import { t } from '../../../../../base/texts';
import { vantorToast } from '../../../../../base/utils/vantorToast';
import { keyValue } from '../../../../../device/keyValue';
import { ServiceResponse } from '../../../../frame/requests/ServiceResponse';
import type { SiteAnalyticsCustomer } from '../records';
import { SiteAnalyticsService } from '../SiteAnalyticsService';

export interface OfferedCustomers {
  readonly customers: readonly SiteAnalyticsCustomer[];
  /** There are customers, but the user may see the data of none. */
  readonly areAllBlocked: boolean;
}

/** Tells the user that something is missing here, and why. */
export const sayCustomersAreBlocked = () =>
  vantorToast.showCustomToast({ text: t('SiteAnalytics.JobStatus.CustomersBlockedInfo'), duration: 20_000 });

/** The customers whose data the user may see. Without the service's mark a customer is not offered. */
export async function fetchOfferedCustomers(
  isBlocked: (customer: SiteAnalyticsCustomer) => boolean,
): Promise<ServiceResponse<OfferedCustomers>> {
  const { ok, payload, error } = await SiteAnalyticsService.fetchUserCustomers();
  if (!ok) return new ServiceResponse<OfferedCustomers>(false, undefined, error);
  const all = payload ?? [];
  if (all.some(isBlocked)) sayCustomersAreBlocked();
  const customers = all.filter(({ available }) => available);
  return new ServiceResponse(true, { customers, areAllBlocked: all.length > 0 && customers.length === 0 });
}

/** The customers as options of a picker. */
export const customerOptions = (customers: readonly SiteAnalyticsCustomer[] = []) =>
  customers.map(({ id, name }) => ({ key: id, value: id, label: name ?? '' }));

const LAST_SELECTED_CUSTOMER_ID = 'lastSelectedCustomerId';

/** Every screen that asks for a customer begins with the one that was last chosen on any of them. */
export const rememberCustomer = (id: string): Promise<void> => keyValue.set(LAST_SELECTED_CUSTOMER_ID, id);

export async function lastCustomerOf(
  customers: readonly SiteAnalyticsCustomer[],
): Promise<SiteAnalyticsCustomer | undefined> {
  const stored = await keyValue.get(LAST_SELECTED_CUSTOMER_ID);
  return customers.find(({ id }) => id === stored) ?? customers[0];
}
