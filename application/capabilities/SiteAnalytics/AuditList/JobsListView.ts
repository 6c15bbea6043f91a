import { sayLoadFailed } from '../core/failures';
import { SiteAnalyticsService } from '../core/SiteAnalyticsService';
import { openNode } from '../core/ways';
import { auditListView } from './auditListView';
import { jobsListSlice } from './slice';

/** Lets the user choose one audit, which the node's details then show. */
export default auditListView({
  slice: jobsListSlice,
  count: 1,
  button: 'SiteAnalytics.ENodeBDetails.GoToDetails',
  goOn:
    (navigation, { sourceId: customerId, eNodeB: enodeB, customerName }, [audit]) =>
    async () => {
      if (!audit) return;
      const { auditDate } = audit;
      const { ok } = await SiteAnalyticsService.fetchJobsDetailsAuditAsync(customerId, auditDate, enodeB);
      if (!ok) return sayLoadFailed(navigation);
      if (!navigation.isFocused()) return;
      const chosenAudit = { customerId, enodeB, auditDate };
      openNode(navigation, { item: { enodeB }, customerId, customerName, chosenAudit });
    },
});
