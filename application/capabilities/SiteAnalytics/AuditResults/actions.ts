import type { Navigation } from '../../../../base/navigation';
import { countedBy } from '../../../frame/actions/counted';
import { collectionLike } from '../core/constants';
import { sayLoadFailed } from '../core/failures';
import { outcomeOf, readNode } from '../core/nodeJobs';
import type { NodeAudit, OnDemandJob } from '../core/records';
import { SiteAnalyticsService } from '../core/SiteAnalyticsService';
import { updateVswrOrReturnLossState } from '../NodeDetails/actions';
import type { AuditResultsParams } from './params';
import { auditResultsSlice } from './slice';

const types = auditResultsSlice.actions;
const counted = countedBy(auditResultsSlice, types.loading);

/** Loads how the reports of the audits turned out, and whether the node may be tested again. */
export const fetchJobsDetails = ({ sourceId, eNodeB, audits = [] }: AuditResultsParams) =>
  counted(async (dispatch) => {
    const [answers] = await Promise.all([
      Promise.all(
        audits.map(({ auditDate }) => SiteAnalyticsService.fetchJobsDetailsAuditAsync(sourceId, auditDate, eNodeB)),
      ),
      dispatch(readNode(sourceId, eNodeB)),
      dispatch(updateVswrOrReturnLossState()),
    ]);
    const isComplete = answers.length > 0 && answers.every(({ ok }) => ok);
    // If one audit has no record, the other is shown beside an empty column.
    dispatch(isComplete ? types.fetchJobsDetails(answers.map(({ payload }) => payload ?? {})) : types.error());
  });

const NO_JOB: Partial<OnDemandJob> = {};

async function jobOf({ sourceId, eNodeB }: AuditResultsParams, { jobId }: NodeAudit) {
  if (!jobId) return NO_JOB;
  return (await SiteAnalyticsService.fetchJobDetailsAsync(sourceId, jobId, eNodeB)).payload;
}

/** Opens the jobs that collected the audits. */
export const openJobs = (
  navigation: Navigation,
  routeName: 'JobsListDetails' | 'JobsComparationDetails',
  params: AuditResultsParams,
) =>
  counted(async (dispatch) => {
    // The node's newest job may have ended since the results were opened. Then the user may test the node again.
    void dispatch(readNode(params.sourceId, params.eNodeB));
    const jobs = await Promise.all((params.audits ?? []).map((audit) => jobOf(params, audit)));
    if (!jobs.every(Boolean)) {
      sayLoadFailed(navigation);
      // If only one of the jobs has come, it is still worth reading.
      if (!jobs.some((job) => job?.jobId)) return;
    }
    if (navigation.isFocused()) navigation.navigate(routeName, { ...params, jobs: jobs.map((job) => job ?? NO_JOB) });
  });

/** Orders a new test like that of the second audit, then shows the list of jobs. */
export const submitReTest = (navigation: Navigation, { sourceId, eNodeB, audits }: AuditResultsParams) =>
  counted(async () => {
    const type = collectionLike(audits?.at(-1)?.note);
    const order = SiteAnalyticsService.createJobDetailsAsync(eNodeB, type, sourceId);
    const job = await outcomeOf(order, sourceId, [eNodeB]);
    if (job && navigation.isFocused()) navigation.navigate('JobStatus');
  });
