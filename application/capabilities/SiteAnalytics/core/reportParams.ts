import type { CellTrafficInfo, ReportStatuses, Told } from './records';

/** An audit of which a report is shown. */
export interface ReportAudit {
  readonly auditDate: string;
  /** How the report turned out. */
  readonly status?: Told;
  readonly traffic: CellTrafficInfo;
}

/** What every report is opened with. */
export interface ReportParams {
  /** The key of the report's name, as it stands in the list that opens it. */
  readonly label: string;
  readonly eNodeBName: string;
  readonly customerId: string;
  /** One audit, or two that the user can switch between. The first one is shown first. */
  readonly audits: readonly ReportAudit[];
  /** The audit is the newest one, and not one that the user has chosen. */
  readonly isNewest?: boolean;
}

export const reportAudit = (
  auditDate: string,
  results: ReportStatuses & CellTrafficInfo,
  apiKey: keyof ReportStatuses,
): ReportAudit => ({
  auditDate,
  status: results[apiKey],
  traffic: {
    cellTrafficLTE: results.cellTrafficLTE,
    cellTrafficNR: results.cellTrafficNR,
    cellTrafficDate: results.cellTrafficDate,
    cellTrafficInterval: results.cellTrafficInterval,
  },
});
