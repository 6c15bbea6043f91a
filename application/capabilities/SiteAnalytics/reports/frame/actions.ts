import { type Navigation, paramsOf } from '../../../../../base/navigation';
import { type AppThunk, sliceOf } from '../../../../../base/store';
import { countedBy } from '../../../../frame/actions/counted';
import { sayLoadFailed } from '../../core/failures';
import type { ReportRoute } from '../../core/nodeReports';
import { SiteAnalyticsService } from '../../core/SiteAnalyticsService';
import type { Report } from './report';

export function reportActions<Row extends object>(report: Report<Row>) {
  const { slice, service, arrange = (rows) => rows } = report;
  const types = slice.actions;
  const counted = countedBy(slice, types.LOADING);

  /** The old table stays until the new one is there. If loading fails, the user goes on with the old one. */
  const load =
    (navigation: Navigation, auditIndex: number, wanted?: string): AppThunk<Promise<void>> =>
    async (dispatch, getState) => {
      const { customerId, eNodeBName, audits, isNewest } = paramsOf<ReportRoute>(navigation);
      const view = wanted ?? (report.firstView ? await dispatch(report.firstView()) : '');
      const auditDate = report.asksForNewest && isNewest ? undefined : audits[auditIndex]?.auditDate;
      const answer = await SiteAnalyticsService.fetchReportAsync<readonly Row[] | null>(
        service(view),
        customerId,
        eNodeBName,
        auditDate,
      );
      const rows = answer.payload ?? [];
      if (!answer.ok || !Array.isArray(rows)) {
        if (sliceOf(getState(), slice).shown) sayLoadFailed(navigation);
        return void dispatch(types.ERROR(answer.error?.status ?? 0));
      }
      dispatch(types.GET_REPORT({ auditIndex, view, rows: arrange(rows) }));
    };

  return {
    /** Shows an audit, beginning with its first table, or with the one that the user has chosen for all reports. */
    showAudit: (navigation: Navigation, auditIndex: number) =>
      counted((dispatch, getState) => {
        const kept = report.keepView && sliceOf(getState(), slice).shown?.view;
        return dispatch(load(navigation, auditIndex, kept));
      }),
    showView: (navigation: Navigation, auditIndex: number, view: string) =>
      counted(async (dispatch) => {
        if (!report.keepView) return dispatch(load(navigation, auditIndex, view));
        await dispatch(report.keepView(view));
        return dispatch(load(navigation, 0, view));
      }),
  };
}
