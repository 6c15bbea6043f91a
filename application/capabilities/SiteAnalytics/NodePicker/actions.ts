import { trackEvent } from '../../../../base/statistics';
import type { AppThunk } from '../../../../base/store';
import { countedBy } from '../../../frame/actions/counted';
import { SITE_ANALYTICS_EVENT_CATEGORY } from '../core/constants';
import { decodeNodeNames } from '../core/nodeNames';
import type { SiteAnalyticsCustomer } from '../core/records';
import { SiteAnalyticsService } from '../core/SiteAnalyticsService';
import { MAX_NO_SELECTED_NODES, nodePickerSlice } from './slice';

const types = nodePickerSlice.actions;
const counted = countedBy(nodePickerSlice, types.loading);

const load =
  ({ id, name }: SiteAnalyticsCustomer, report: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (name) {
      trackEvent({ category: SITE_ANALYTICS_EVENT_CATEGORY, action: 'Node search for customer', label: name });
    }
    const [nodes, limits] = await Promise.all([
      SiteAnalyticsService.fetchReportENodeBsAsync(id, report),
      SiteAnalyticsService.fetchOnDemandRequestLimits(id, report),
    ]);
    if (!nodes.payload) return void dispatch(types.error());
    dispatch(
      types.fetchENodes({
        items: decodeNodeNames(nodes.payload, report),
        maxSelectedNodes: limits.payload?.maxSelectedNodesOnList || MAX_NO_SELECTED_NODES,
      }),
    );
  };

/** Loads the nodes for which this kind of collection can be ordered, and how many one order may hold. */
export const fetchENodes = (customer: SiteAnalyticsCustomer, report: string) => counted(load(customer, report));
