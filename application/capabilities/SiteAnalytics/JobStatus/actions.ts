import type { AppThunk } from '../../../../base/store';
import { countedBy } from '../../../frame/actions/counted';
import { nodeLabel } from '../core/jobNodes';
import type { OnDemandJob } from '../core/records';
import { SiteAnalyticsService } from '../core/SiteAnalyticsService';
import { jobStatusSlice, type ListedJob } from './slice';

const types = jobStatusSlice.actions;
const counted = countedBy(jobStatusSlice, types.loading);

const listed = (job: OnDemandJob): ListedJob => ({
  itemUniqueKey: `${job.sourceId} ${job.jobId}`,
  jobId: job.jobId,
  customerName: job.customerName,
  enodeB: nodeLabel(job),
  jobStatus: job.jobStatus,
  typeOfCollection: job.typeOfCollection,
  job,
});

const load =
  (showToast: boolean): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { ok, payload } = await SiteAnalyticsService.fetchJobsAsync();
    if (!ok || !payload) return void dispatch(types.error());
    const { jobStatuses, customers, forbiddenCustomers } = payload;
    const noCustomersAssigned = customers === null || customers?.length === 0;
    dispatch(types.fetchJobs({ items: (jobStatuses ?? []).map(listed), noCustomersAssigned }));
    if (showToast && forbiddenCustomers?.length) dispatch(types.sayCustomersAreBlocked());
  };

/** Loads the user's newest jobs. With `showToast` it names the customers whose jobs may not be shown. */
export const fetchJobs = (showToast = true): AppThunk<Promise<unknown>> => counted(load(showToast));
