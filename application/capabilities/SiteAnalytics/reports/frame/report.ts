import type { Navigation } from '../../../../../base/navigation';
import type { AppThunk } from '../../../../../base/store';
import type { ReportAudit } from '../../core/reportParams';
import type { ReportName } from '../../core/SiteAnalyticsService';
import type { Column } from '../table/columns';
import type { ReportSlice } from './slice';

/** A button for one of the tables of a report. */
export interface ReportView {
  readonly key: string;
  readonly text: string;
}

/** What is special about a report. Everything else is the same for all. */
export interface Report<Row extends object> {
  readonly slice: ReportSlice;
  /** The key of the name of the table that is shown, if the tables have names of their own. */
  readonly label?: (view: string) => string;
  /** The service's name for the table. */
  readonly service: (view: string) => ReportName;
  readonly columns: (rows: readonly Row[], view: string, audit: ReportAudit) => readonly Column<Row>[];

  /** The table's look: `fitted` shares the screen's width; `swiped` never has a fixed first column. */
  readonly table?: 'fitted' | 'swiped';
  /** For the newest audit, the service is asked without a date. */
  readonly asksForNewest?: boolean;
  readonly arrange?: (rows: readonly Row[]) => readonly Row[];
  /** The screen that a press on a row opens, if any. */
  readonly wayFrom?: (row: Row, node: string) => ((navigation: Navigation) => void) | undefined;

  /** The tables that the user can choose from. */
  readonly views?: (audit: ReportAudit) => readonly ReportView[];
  /** The first table of an audit, if it is not always the same. */
  readonly firstView?: () => AppThunk<Promise<string>>;
  /** Stores which table the user has chosen, for all reports to come. The first audit is then shown. */
  readonly keepView?: (view: string) => AppThunk<Promise<void>>;
  /** On the first audit, both arrows lead to the other one. */
  readonly leadsOnBothWays?: boolean;
}
