import { useCallback, useEffect, useMemo, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { useSlice } from '../../../../../base/hooks';
import { paramsOf, type ScreenProps } from '../../../../../base/navigation';
import { SettingsService } from '../../../../../base/settings';
import { t } from '../../../../../base/texts';
import { LoadingOverlay } from '../../../../../components/LoadingOverlay';
import { onControls } from '../../../../../components/Text';
import { VantorNoDataInformation } from '../../../../../components/VantorNoDataInformation';
import { VantorStyledContainer } from '../../../../../components/VantorStyledContainer';
import { orientation } from '../../../../../device/orientation';
import { useLoad, useOpening } from '../../../../frame/slices/useOpening';
import type { ReportRoute } from '../../core/nodeReports';
import { Unavailable } from '../../core/Unavailable';
import { useSteadyNavigation } from '../../core/useSteadyNavigation';
import { SteppedTable } from '../table/SteppedTable';
import { WholeTable } from '../table/WholeTable';
import { reportActions } from './actions';
import { ReportHeader } from './ReportHeader';
import type { Report } from './report';

/** Tables are wide, so the phone may be turned while one is open. */
function useAnyOrientation() {
  useEffect(() => {
    void orientation.unlock();
    return () => void orientation.lockToPortrait();
  }, []);
}

const SERVICE_UNAVAILABLE = 503;

/** How much larger than usual the phone draws the text of a table. */
const useTextGrowth = () => Math.min(Math.max(1, useWindowDimensions().fontScale), onControls.maxFontSizeMultiplier);

/** The arrows between two audits. The arrow towards the audit that is shown does nothing. */
function arrowsOf(auditIndex: number, leadsOnBothWays: boolean, show: (auditIndex: number) => void) {
  if (auditIndex > 0) return { left: () => show(0), right: undefined };
  const showSecond = () => show(1);
  return { left: leadsOnBothWays ? showSecond : undefined, right: showSecond };
}

export function reportView<Row extends object>(report: Report<Row>) {
  const { slice, columns, views, wayFrom, table, leadsOnBothWays = false } = report;
  const { showAudit, showView } = reportActions(report);

  return function ReportScreen({ navigation }: ScreenProps) {
    useAnyOrientation();
    const { eNodeBName: node, label, audits } = paramsOf<ReportRoute>(navigation);
    const dispatch = useOpening(slice, slice.actions.CLEAR_DATA);
    const { shown, failure, loading } = useSlice(slice);
    const [isSwiped] = useState(() => SettingsService.getEnableSwipeGestureInReports());

    const { auditIndex = 0, view = '' } = shown ?? {};
    const audit = audits[auditIndex];
    const steady = useSteadyNavigation(navigation);
    const show = useCallback((index: number) => void dispatch(showAudit(steady, index)), [dispatch, steady]);
    const load = useCallback(() => show(0), [show]);
    useLoad(load);

    const rows = shown?.rows as readonly Row[] | undefined;
    const growth = useTextGrowth();
    const shownColumns = useMemo(() => {
      const all = rows && audit ? columns(rows, view, audit) : [];
      return table === 'fitted' ? all : all.map((column) => ({ ...column, width: column.width * growth }));
    }, [rows, view, audit, growth]);
    const pressOf = useCallback(
      (row: Row) => {
        const open = wayFrom?.(row, node);
        return open && (() => open(steady));
      },
      [steady, node],
    );

    if (failure !== undefined && !shown) {
      const text = failure === SERVICE_UNAVAILABLE ? t('Commons.HttpStatus503') : undefined;
      return <Unavailable text={text} loading={loading} onRefresh={load} />;
    }
    if (!audit) return null;
    const Table = isSwiped || table ? WholeTable : SteppedTable;
    return (
      <VantorStyledContainer style={{ padding: 0 }}>
        <ReportHeader
          node={node}
          audit={audit}
          name={t((shown && report.label?.(view)) ?? label)}
          views={views?.(audit) ?? []}
          view={view}
          onChooseView={(chosen) => void dispatch(showView(steady, auditIndex, chosen))}
          arrows={audits.length === 2 ? arrowsOf(auditIndex, leadsOnBothWays, show) : undefined}
          otherDate={audits[1 - auditIndex]?.auditDate}
        />
        {rows?.length === 0 && <VantorNoDataInformation customWarning={t('Commons.NoResultWereFound')} />}
        {rows && rows.length > 0 && (
          <Table
            // If the tables have different columns, each begins at its left end.
            key={table === 'swiped' ? view : undefined}
            columns={shownColumns}
            rows={rows}
            pressOf={pressOf}
            isFitted={table === 'fitted'}
          />
        )}
        <LoadingOverlay loading={loading} />
      </VantorStyledContainer>
    );
  };
}
