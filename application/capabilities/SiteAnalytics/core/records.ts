/** A customer's network, as far as the user may see it. */
export interface SiteAnalyticsCustomer {
  readonly id: string;
  readonly name: string;
  /** False when data protection rules forbid the user its data. */
  readonly available?: boolean;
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
  readonly customerName?: string;
  /** The node of a job for one node. */
  readonly enodeB?: string | null;
  /** The nodes of a job that was ordered as one for several, even if it has only one. */
  readonly enodeBs?: readonly string[] | null;
  readonly typeOfCollection: string;
  readonly jobStatus: string;
  readonly submitDate?: string | null;
  readonly dataReadyDate?: string | null;
  readonly errorDescription?: string | null;
  readonly enodeBErrorDescription?: string | null;
}

export interface JobStatusesResponse {
  readonly jobStatuses: readonly OnDemandJob[];
  readonly customers: readonly unknown[];
  readonly forbiddenCustomers?: readonly unknown[];
}

export interface OnDemandLimits {
  /** How many nodes one order may hold. */
  readonly maxSelectedNodesOnList?: number | null;
}

/** What one job collected from one node. */
export interface NodeAudit {
  /** Empty for what nobody ordered. */
  readonly jobId?: string | null;
  /** Names the audit: requests repeat it to the letter, whatever it holds. */
  readonly auditDate: string;
  /** Set when only a part of the data was collected. */
  readonly note?: string | null;
}

/** How a node's eight reports turned out. */
export interface ReportStatuses {
  readonly alarmStatus?: string;
  readonly cpri?: string;
  readonly cellPLMNStatus?: string;
  readonly rssi?: string;
  readonly vswr?: string;
  readonly retanu?: string;
  readonly sau?: string;
  readonly hw?: string;
}

/** Which traffic figures an audit holds beside the states of the cells. */
export interface CellTrafficInfo {
  /** "Yes", or anything else for none. */
  readonly cellTrafficLTE?: string;
  readonly cellTrafficNR?: string;
  /** "-" for none, as with the interval. */
  readonly cellTrafficDate?: string;
  readonly cellTrafficInterval?: string;
}

interface NodeState extends ReportStatuses, CellTrafficInfo {
  readonly jobId?: string | null;
  readonly jobStatus?: string;
  readonly swVersion?: string;
  readonly swNumber?: string;
}

export interface NodeAuditDetails extends NodeState {
  readonly auditDate: string;
}

/** The newest audit's results, with the state of the newest job, which may still run. */
export interface NodeReportDetails extends NodeState {
  readonly lastAudit: string;
}
