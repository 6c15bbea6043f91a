import { useCallback } from 'react';
import { useSlice } from '../../../../../base/hooks';
import { paramsOf, type ScreenProps } from '../../../../../base/navigation';
import { showHelp } from '../core/HelpText';
import { ReportScreen } from '../core/ReportScreen';
import { HW_REPL_HIST_RETURNS_ALL, returnsExpression } from '../core/returnsExpression';
import { useScreenTurn } from '../core/screenTurn';
import * as actions from './actions';
import type { ReplacementHistoryRow } from './rows';
import { SearchPanel } from './SearchPanel';
import { SiteHead, UnitLine } from './SiteHistoryTable';
import { siteHistorySlice } from './slice';

const explainTable = () =>
  showHelp('DataTable', {
    labels: ['HwReplacementHistoryHelpText', 'LimitationsHelpText'],
    list: [1, 2, 3, 4, 5].map((limitation) => `Limitations${limitation}HelpText`),
  });

export default function SiteHistoryView({ navigation }: ScreenProps) {
  useScreenTurn('portrait');
  const report = useSlice(siteHistorySlice);
  const { siteIds, returnsOption, returnsValue } = report.searchPanelInputs;
  const hasCondition = returnsOption.value !== HW_REPL_HIST_RETURNS_ALL && Number(returnsValue.value) > 0;

  const showPictures = useCallback(
    (complaintId: string) => navigation.navigate('ManagementScrapPictures', { complaintId }),
    [navigation],
  );
  const drawRow = useCallback(
    ({ siteId, unit, isOdd }: ReplacementHistoryRow) =>
      unit ? <UnitLine unit={unit} isOdd={isOdd} onShowPictures={showPictures} /> : <SiteHead siteId={siteId} />,
    [showPictures],
  );
  const { customer, siteId, customers = [] } = paramsOf<'ManagementHwReplacementHistory'>(navigation);
  return (
    <ReportScreen
      panel={<SearchPanel navigation={navigation} />}
      rows={report.table.items}
      drawRow={drawRow}
      explainTable={explainTable}
      slice={siteHistorySlice}
      report={report}
      canSearch={
        returnsExpression(returnsOption.value, returnsValue.value) !== undefined &&
        (hasCondition || siteIds.value.length > 0)
      }
      actions={actions}
      firstAction={
        customer && siteId ? () => actions.onRedirectionFromOtherReport({ customer, siteId, customers }) : undefined
      }
    />
  );
}
