import type { Navigation } from '../../../../base/navigation';
import { countedBy } from '../../../frame/actions/counted';
import { collectionLike } from '../core/constants';
import { sayItFailed } from '../core/failures';
import { type NodeAudit, type OnDemandJob, OnDemandJobStatus } from '../core/records';
import { SiteAnalyticsService } from '../core/SiteAnalyticsService';
import { updateVswrOrReturnLossState } from '../NodeDetails/actions';
import type { AuditResultsParams } from './params';
import { auditResultsSlice } from './slice';

const types = auditResultsSlice.actions;
const counted = countedBy(auditResultsSlice, types.loading);

/** Loads how the reports of the audits turned out, and whether the node may be tested again. */
export const fetchJobsDetails = ({ sourceId, eNodeB, audits = [] }: AuditResultsParams) =>
  counted(async (dispatch) => {
    const [answers, node] = await Promise.all([
      Promise.all(
        audits.map(({ auditDate }) => SiteAnalyticsService.fetchJobsDetailsAuditAsync(sourceId, auditDate, eNodeB)),
      ),
      SiteAnalyticsService.fetchENodeBDetailsAsync(sourceId, eNodeB),
      dispatch(updateVswrOrReturnLossState()),
    ]);
    if (node.payload?.jobStatus) dispatch(types.GET_NODE_STATUS(node.payload.jobStatus));
    const details = answers.flatMap(({ payload }) => payload ?? []);
    const isComplete = details.length > 0 && details.length === audits.length;
    dispatch(isComplete ? types.fetchJobsDetails(details) : types.error());
  });

const NO_JOB: Partial<OnDemandJob> = {};

async function jobOf({ sourceId, eNodeB }: AuditResultsParams, { jobId }: NodeAudit) {
  if (!jobId) return NO_JOB;
  return (await SiteAnalyticsService.fetchJobDetailsAsync(sourceId, jobId, eNodeB)).payload;
}

/** Opens the jobs that collected the audits. */
export const openJobs = (navigation: Navigation, routeName: string, params: AuditResultsParams) =>
  counted(async () => {
    const jobs = await Promise.all((params.audits ?? []).map((audit) => jobOf(params, audit)));
    if (!jobs.every(Boolean)) return sayItFailed();
    if (navigation.isFocused()) navigation.navigate(routeName, { ...params, jobs });
  });

/** Orders a new test like that of the second audit, and shows it in the list of jobs. */
export const submitReTest = (navigation: Navigation, { sourceId, eNodeB, audits }: AuditResultsParams) =>
  counted(async (dispatch) => {
    const type = collectionLike(audits?.at(-1)?.note);
    const { payload: job } = await SiteAnalyticsService.createJobDetailsAsync(eNodeB, type, sourceId);
    if (!job) return sayItFailed();
    dispatch(types.GET_NODE_STATUS(OnDemandJobStatus.SUBMITTED));
    if (navigation.isFocused()) navigation.navigate('JobStatus', { jobId: job.jobId });
  });
