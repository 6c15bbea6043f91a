import type { DatedAudit, OnDemandJob } from '../core/records';

/** One audit, or two to set side by side; the first chosen one stands on the left. */
export interface AuditResultsParams {
  readonly sourceId: string;
  readonly eNodeB: string;
  readonly audits?: readonly DatedAudit[];
}

export interface AuditJobsParams extends AuditResultsParams {
  /** The jobs that collected the audits; nothing is known of one that nobody ordered. */
  readonly jobs: readonly Partial<OnDemandJob>[];
}
