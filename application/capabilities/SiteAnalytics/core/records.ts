/** A text that may be missing in an answer. Only what a request has to repeat is certain to be there. */
export type Told = string | null;

/** A customer's network, as far as the user may see it. */
export interface SiteAnalyticsCustomer {
  readonly id: string;
  readonly name?: Told;
  /** False if data protection rules keep the data from the user. */
  readonly available?: boolean | null;
}

export interface CustomerNode {
  /** The name of the node, which has no other id. */
  readonly enodeB: string;
}

/** The state of an order to collect data. The service may have others. */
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
  /** The nodes of a job that was ordered for several at once, even if there is only one. */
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
  /** Empty if nobody ordered the audit. */
  readonly jobId?: Told;
  /** The name of the audit. Requests repeat it letter by letter. Without it, nothing can be asked about the audit. */
  readonly auditDate?: Told;
  /** Only set if the job collected just a part of the data. */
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

/** Which traffic figures an audit has besides the states of the cells. */
export interface CellTrafficInfo {
  /** "Yes", or anything else if there are none. */
  readonly cellTrafficLTE?: Told;
  readonly cellTrafficNR?: Told;
  /** "-" if there are none. The same goes for the interval. */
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

/** The newest audit's results, and the state of the newest job, which may still be running. */
export interface NodeReportDetails extends NodeState {
  readonly lastAudit?: Told;
}
