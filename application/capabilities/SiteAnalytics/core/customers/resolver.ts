import { Logger } from '../../../../../base/log/Logger';
import type { ServiceResponse } from '../../../../frame/requests/ServiceResponse';
import { CustomDataResolvers } from '../../../../support/feedback/CustomDataResolvers';
import type { SiteAnalyticsCustomer } from '../records';

const logger = new Logger('SiteAnalyticsCustomerResolver');
const { CustomDataItem, register, Resolver } = CustomDataResolvers;

/** Lets feedback on these screens name its customer, even one whose data the user may not see. */
export const registerCustomerResolver = (): void =>
  register(
    new Resolver<ServiceResponse<readonly SiteAnalyticsCustomer[]>>({
      key: 'SiteAnalyticsCustomersResolver',
      // The service's client is only loaded with the screens.
      fetchData: async () => (await import('../SiteAnalyticsService')).SiteAnalyticsService.fetchUserCustomers(),
      processData: ({ payload, error }) => {
        if (!payload) logger.warn(error);
        return (payload ?? []).map(({ name }) => new CustomDataItem(name ?? ''));
      },
    }),
  );
