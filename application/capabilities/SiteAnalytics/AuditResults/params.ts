import type { DatedAudit, OnDemandJob } from '../core/records';

/** One audit, or two to compare. The one that was chosen first stands on the left. */
export interface AuditResultsParams {
  readonly sourceId: string;
  readonly eNodeB: string;
  readonly audits?: readonly DatedAudit[];
}

export interface AuditJobsParams extends AuditResultsParams {
  /** The jobs that collected the audits. An audit that nobody ordered has an empty record here. */
  readonly jobs: readonly Partial<OnDemandJob>[];
}
