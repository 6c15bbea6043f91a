import type { Navigation } from '../../../../base/navigation';
import { type AppThunk, sliceOf } from '../../../../base/store';
import { countedBy } from '../../../frame/actions/counted';
import { collectionLike } from '../core/constants';
import { sayLoadFailed } from '../core/failures';
import { readMatching } from '../core/matching';
import { outcomeOf, readNode } from '../core/nodeJobs';
import type { NodeAudit } from '../core/records';
import { SiteAnalyticsService } from '../core/SiteAnalyticsService';
import { openJob } from '../core/ways';
import type { ConnectivityDiagram } from '../Diagram/model/records';
import type { NodeTarget } from './params';
import { nodeDetailsSlice } from './slice';

const types = nodeDetailsSlice.actions;
const counted = countedBy(nodeDetailsSlice, types.LOADING);

export const updateVswrOrReturnLossState = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(types.UPDATE_VSWR_RL(await dispatch(readMatching())));
};

const load =
  (navigation: Navigation, { customerId, enodeB, auditDate }: NodeTarget): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const [latest, audits, chosen] = await Promise.all([
      dispatch(readNode(customerId, enodeB)),
      SiteAnalyticsService.fetchJobsStatusesAsync(customerId, enodeB),
      auditDate ? SiteAnalyticsService.fetchJobsDetailsAuditAsync(customerId, auditDate, enodeB) : undefined,
      dispatch(updateVswrOrReturnLossState()),
    ]);
    if (!latest.ok || chosen?.ok === false) {
      // The screen keeps showing what it has.
      if (sliceOf(getState(), nodeDetailsSlice).node) sayLoadFailed(navigation);
      return void dispatch(types.ERROR());
    }
    // Without the list of audits the user can read the states, but open no report.
    if (!audits.ok) sayLoadFailed(navigation);
    // The list leaves the note out where an audit has all data.
    const all = (audits.payload ?? []).map((one) => ({ ...one, note: one.note ?? null }));
    const audit = auditDate ? (all.find((one) => one.auditDate === auditDate) ?? { auditDate }) : all[0];
    dispatch(
      types.GET_ENODEB_DETAILS({ latest: latest.payload ?? null, audit, chosen: chosen && (chosen.payload ?? null) }),
    );
  };

/** Loads the node's newest results, and the audit that its rows and buttons are about. */
export const getENodeBDetails = (navigation: Navigation, target: NodeTarget) => counted(load(navigation, target));

/** Opens what was loaded, unless the user has gone elsewhere meanwhile. */
function goOn<Loaded>(navigation: Navigation, loaded: Loaded | undefined, open: (loaded: Loaded) => void): void {
  if (!loaded) sayLoadFailed(navigation);
  else if (navigation.isFocused()) open(loaded);
}

/** Opens the job that collected the audit. */
export const getJobDetails = (navigation: Navigation, { customerId, enodeB }: NodeTarget, jobId: string) =>
  counted(async () => {
    const { payload } = await SiteAnalyticsService.fetchJobDetailsAsync(customerId, jobId, enodeB);
    goOn(navigation, payload, (job) => openJob(navigation, job));
  });

/** Opens the drawing of the connections that the audit has found. */
export const getDiagram = (navigation: Navigation, { customerId, enodeB }: NodeTarget, auditDate: string) =>
  counted(async () => {
    const { payload } = await SiteAnalyticsService.fetchReportAsync<ConnectivityDiagram>(
      'connectivitydiagram',
      customerId,
      enodeB,
      auditDate,
    );
    goOn(navigation, payload, (data) => navigation.navigate('Diagram', { data }));
  });

/** Orders a new collection like the audit's, and opens its job. */
export const submitReTest = (navigation: Navigation, { customerId, enodeB }: NodeTarget, audit?: NodeAudit) =>
  counted(async () => {
    const type = collectionLike(audit?.note);
    const order = SiteAnalyticsService.reSubmitJobAsync(enodeB, type, customerId);
    const job = await outcomeOf(order, customerId, [enodeB]);
    if (job && navigation.isFocused()) openJob(navigation, job);
  });
