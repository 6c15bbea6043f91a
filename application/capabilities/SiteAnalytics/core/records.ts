/** A text that an answer may lack. Only what a request must repeat is there for certain. */
export type Told = string | null;

/** A customer's network, as far as the user may see it. */
export interface SiteAnalyticsCustomer {
  readonly id: string;
  readonly name?: Told;
  /** False when data protection rules forbid the user its data. */
  readonly available?: boolean | null;
}

export interface CustomerNode {
  /** The name of the node; it has no other id. */
  readonly enodeB: string;
}

/** The state of an order to collect data. The service may know others. */
export const OnDemandJobStatus = {
  SUBMITTED: 'Submitted',
  COLLECTION_STARTED: 'Collection Started',
  COMPLETE: 'Complete',
  COLLECTION_ISSUE: 'Collection Issue',
  JOB_ABORTED: 'Job Aborted',
} as const;

export interface OnDemandJob {
  readonly jobId: string;
  readonly sourceId: string;
  readonly customerName?: Told;
  /** The node of a job for one node. */
  readonly enodeB?: Told;
  /** The nodes of a job that was ordered as one for several, even if it has only one. */
  readonly enodeBs?: readonly string[] | null;
  readonly typeOfCollection?: Told;
  readonly jobStatus?: Told;
  readonly submitDate?: Told;
  readonly dataReadyDate?: Told;
  readonly errorDescription?: Told;
  readonly enodeBErrorDescription?: Told;
}

export interface JobStatusesResponse {
  readonly jobStatuses?: readonly OnDemandJob[] | null;
  readonly customers?: readonly unknown[] | null;
  readonly forbiddenCustomers?: readonly unknown[] | null;
}

export interface OnDemandLimits {
  /** How many nodes one order may hold. */
  readonly maxSelectedNodesOnList?: number | null;
}

/** What one job collected from one node. */
export interface NodeAudit {
  /** Empty for what nobody ordered. */
  readonly jobId?: Told;
  /** Names the audit: requests repeat it to the letter, whatever it holds. Nothing can be asked of one without it. */
  readonly auditDate?: Told;
  /** Set when only a part of the data was collected. */
  readonly note?: Told;
}

export interface DatedAudit extends NodeAudit {
  readonly auditDate: string;
}

export const isDated = (audit: NodeAudit): audit is DatedAudit => Boolean(audit.auditDate);

/** How a node's eight reports turned out. */
export interface ReportStatuses {
  readonly alarmStatus?: Told;
  readonly cpri?: Told;
  readonly cellPLMNStatus?: Told;
  readonly rssi?: Told;
  readonly vswr?: Told;
  readonly retanu?: Told;
  readonly sau?: Told;
  readonly hw?: Told;
}

/** Which traffic figures an audit holds beside the states of the cells. */
export interface CellTrafficInfo {
  /** "Yes", or anything else for none. */
  readonly cellTrafficLTE?: Told;
  readonly cellTrafficNR?: Told;
  /** "-" for none, as with the interval. */
  readonly cellTrafficDate?: Told;
  readonly cellTrafficInterval?: Told;
}

interface NodeState extends ReportStatuses, CellTrafficInfo {
  readonly jobId?: Told;
  readonly jobStatus?: Told;
  readonly swVersion?: Told;
  readonly swNumber?: Told;
}

export interface NodeAuditDetails extends NodeState {
  readonly auditDate?: Told;
}

/** The newest audit's results, with the state of the newest job, which may still run. */
export interface NodeReportDetails extends NodeState {
  readonly lastAudit?: Told;
}
