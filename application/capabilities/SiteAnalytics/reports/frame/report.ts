import type { RouteParams } from '../../../../../base/navigation';
import type { AppThunk } from '../../../../../base/store';
import type { ReportAudit } from '../../core/reportParams';
import type { ReportName } from '../../core/SiteAnalyticsService';
import type { Column } from '../table/columns';
import type { ReportSlice } from './slice';

/** One of several tables of a report, as a button offers it. */
export interface ReportView {
  readonly key: string;
  readonly text: string;
}

export type Way = readonly [routeName: string, params: RouteParams];

/** What makes a report. Everything else is the same for all. */
export interface Report<Row extends object> {
  readonly slice: ReportSlice;
  /** The key of the name that its header shows. */
  readonly label: (view: string) => string;
  /** The name by which the service knows the table. */
  readonly service: (view: string) => ReportName;
  readonly columns: (rows: readonly Row[], view: string, audit: ReportAudit) => readonly Column<Row>[];

  /** The table's look: `fitted` shares the screen's width; `swiped` never has a fixed first column. */
  readonly table?: 'fitted' | 'swiped';
  /** The service is asked for the newest audit as such. */
  readonly asksForNewest?: boolean;
  readonly arrange?: (rows: readonly Row[]) => readonly Row[];
  /** Where a press on a row leads, if anywhere. */
  readonly wayFrom?: (row: Row, node: string) => Way | undefined;

  /** The tables between which the user chooses. */
  readonly views?: (audit: ReportAudit) => readonly ReportView[];
  /** The table that an audit is opened with, where it is not always the same. */
  readonly firstView?: () => AppThunk<Promise<string>>;
  /** Keeps a choice of table for good; the first audit is then shown. */
  readonly keepView?: (view: string) => AppThunk<Promise<void>>;
  /** From the first audit both arrows lead on. */
  readonly leadsOnBothWays?: boolean;
}
