import type { AppThunk } from '../../../../base/store';
import { countedBy } from '../../../frame/actions/counted';
import { hasManyNodes, nodeLabel } from '../core/jobNodes';
import { outcomeOf, readNode } from '../core/nodeJobs';
import type { OnDemandJob } from '../core/records';
import { SiteAnalyticsService } from '../core/SiteAnalyticsService';
import { jobDetailsSlice } from './slice';

const types = jobDetailsSlice.actions;
const counted = countedBy(jobDetailsSlice, types.LOADING);

/** Finds out whether the job's node may be tested again. This screen does not order a job for many nodes again. */
const readNodeStatus =
  (job: OnDemandJob): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (!hasManyNodes(job)) await dispatch(readNode(job.sourceId, nodeLabel(job)));
  };

/** Shows a job whose record is there already. */
export const showJob =
  (job: OnDemandJob): AppThunk<Promise<unknown>> =>
  (dispatch) => {
    dispatch(types.GET_JOB_DETAILS(job));
    return dispatch(counted(readNodeStatus(job)));
  };

const reload =
  (shown: OnDemandJob): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { sourceId, jobId } = shown;
    const [{ payload: job }] = await Promise.all([
      SiteAnalyticsService.fetchJobDetailsAsync(sourceId, jobId, nodeLabel(shown)),
      dispatch(readNodeStatus(shown)),
    ]);
    if (!job) return void dispatch(types.ERROR());
    dispatch(types.GET_JOB_DETAILS(job));
  };

export const refresh = (shown: OnDemandJob) => counted(reload(shown));

const orderAgain =
  (shown: OnDemandJob): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { sourceId, typeOfCollection } = shown;
    const node = nodeLabel(shown);
    const order = SiteAnalyticsService.reSubmitJobAsync(node, typeOfCollection ?? '', sourceId);
    const job = await outcomeOf(order, sourceId, [node]);
    if (job) dispatch(types.GET_JOB_DETAILS(job));
  };

/** Orders the same collection for the same node. Once it is accepted, the new job replaces the one that is shown. */
export const reSubmitJob = (shown: OnDemandJob) => counted(orderAgain(shown));
