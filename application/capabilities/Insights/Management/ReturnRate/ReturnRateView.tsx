import { useCallback, useMemo } from 'react';
import { useSlice } from '../../../../../base/hooks';
import type { ScreenProps } from '../../../../../base/navigation';
import { t } from '../../../../../base/texts';
import { hasCheckedItem } from '../core/filters';
import { RATES_HELP, REPAIR_ACTIONS_HELP, showHelp } from '../core/HelpText';
import { ReportScreen } from '../core/ReportScreen';
import type { ReturnRateRow } from '../core/reportRecords';
import { type ReportRow, rowsOf } from '../core/rows';
import { ProductHead, TableLine } from '../core/table';
import * as actions from './actions';
import { COLUMNS } from './columns';
import type { ReturnRateProduct } from './products';
import { SearchPanel } from './SearchPanel';
import { returnRateSlice } from './slice';

const text = (key: string, slots?: Record<string, string>) => t(`ManagementCockpit.HwReturnRateInsights.${key}`, slots);

const explainTable = () =>
  showHelp('DataTable', {
    labels: ['HwReturnRateInsightsHelpText', 'RepairActionHelpText'],
    list: [...REPAIR_ACTIONS_HELP, ...RATES_HELP],
  });

export default function ReturnRateView({ navigation }: ScreenProps) {
  const report = useSlice(returnRateSlice);

  const rows = useMemo(() => rowsOf(report.table.items), [report.table]);
  const drawRow = useCallback(
    ({ product, month, isOdd }: ReportRow<ReturnRateProduct, ReturnRateRow>) => {
      if (month) return <TableLine values={COLUMNS.map(({ read }) => read(month))} isOdd={isOdd} />;
      const { productNo, productName, level2Type, events } = product;
      const show = { item: product };
      return (
        <ProductHead
          left={{
            icon: 'graph-line',
            label: text('ReturnRateOf', { product: productNo }),
            caption: text('ReturnRate'),
            onPress: () => navigation.navigate('ManagementHwReturnsRateInsightsChart', show),
          }}
          right={{
            icon: 'graph-line',
            label: text('ScrapAndNFFRateOf', { product: productNo }),
            caption: text('RRScrapNFF'),
            disabled: events.every(({ filter }) => filter),
            onPress: () => navigation.navigate('ManagementHwReturnsRateReturnRateChart', show),
          }}
          names={[
            [text('PQATLevel2Type'), level2Type],
            [text('PQATProductName'), productName],
            [text('ProductNo'), productNo],
          ]}
          titles={COLUMNS.map(({ title }) => text(title))}
        />
      );
    },
    [navigation],
  );

  return (
    <ReportScreen
      panel={<SearchPanel />}
      rows={rows}
      drawRow={drawRow}
      explainTable={explainTable}
      slice={returnRateSlice}
      report={report}
      far={200}
      canSearch={hasCheckedItem(report.searchPanelInputs.productGroups.items)}
      actions={actions}
    />
  );
}
