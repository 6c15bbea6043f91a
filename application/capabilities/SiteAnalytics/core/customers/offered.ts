import { use, useEffect } from 'react';
import { t } from '../../../../../base/texts';
import { vantorToast } from '../../../../../base/utils/vantorToast';
import { ShownContext } from '../../../../../components/Text/spoken';
import { keyValue } from '../../../../../device/keyValue';
import { ServiceResponse } from '../../../../frame/requests/ServiceResponse';
import type { SiteAnalyticsCustomer } from '../records';
import { SiteAnalyticsService } from '../SiteAnalyticsService';

export interface OfferedCustomers {
  readonly customers: readonly SiteAnalyticsCustomer[];
  /** The data of some customers are kept from the user. */
  readonly areSomeBlocked: boolean;
  /** There are customers, but the user may see the data of none. */
  readonly areAllBlocked: boolean;
}

const BLOCKED_INFO_DURATION = 20_000;

/** Tells the user that something is missing on this screen, and why. They can still read it on the next one. */
export function useBlockedInfo(areSomeBlocked = false): void {
  const isShown = use(ShownContext);
  useEffect(() => {
    // After a new sign-in, the screen loads again behind the one in front.
    if (!areSomeBlocked || !isShown()) return;
    const text = t('SiteAnalytics.JobStatus.CustomersBlockedInfo');
    return vantorToast.showCustomToast({ text, duration: BLOCKED_INFO_DURATION });
  }, [areSomeBlocked, isShown]);
}

/** The customers whose data the user may see. Without the service's mark a customer is not offered. */
export async function fetchOfferedCustomers(
  isBlocked: (customer: SiteAnalyticsCustomer) => boolean,
): Promise<ServiceResponse<OfferedCustomers>> {
  const { ok, payload, error } = await SiteAnalyticsService.fetchUserCustomers();
  if (!ok) return new ServiceResponse<OfferedCustomers>(false, undefined, error);
  const all = payload ?? [];
  const customers = all.filter(({ available }) => available);
  return new ServiceResponse(true, {
    customers,
    areSomeBlocked: all.some(isBlocked),
    areAllBlocked: all.length > 0 && customers.length === 0,
  });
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
