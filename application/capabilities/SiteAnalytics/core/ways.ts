import type { Navigation } from '../../../../base/navigation';
import type { OnDemandJob, Told } from './records';

export interface ENodeBDetailsParams {
  readonly item: { readonly enodeB: string };
  readonly customerId: string;
  readonly customerName?: Told;
  /** Chosen in the list of a node's audits. It stays in the parameters when the open screen goes on to another node. */
  readonly chosenAudit?: { readonly customerId: string; readonly enodeB: string; readonly auditDate: string };
}

/** A node's audits, to compare two of them or to go back to one. */
export interface NodeJobsParams {
  readonly sourceId: string;
  readonly eNodeB: string;
  readonly customerName?: Told;
}

// Several screens lead to these. If the screen is already open below, the app goes back to it.

export const openNode = (navigation: Navigation, params: ENodeBDetailsParams) =>
  navigation.navigate('ENodeBDetails', params);

export const openJob = (navigation: Navigation, item: OnDemandJob) => navigation.navigate('JobDetails', { item });

export const openAuditsToCompare = (navigation: Navigation, params: NodeJobsParams) =>
  navigation.navigate('JobsComparationList', params);
