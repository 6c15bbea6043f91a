import { useCallback, useMemo } from 'react';
import { useSlice } from '../../../../../base/hooks';
import type { ScreenProps } from '../../../../../base/navigation';
import { t } from '../../../../../base/texts';
import { hasCheckedItem } from '../core/filters';
import { RATES_HELP, REPAIR_ACTIONS_HELP, showHelp } from '../core/HelpText';
import { ReportScreen } from '../core/ReportScreen';
import type { ReturnVolumeEvent, ReturnVolumeProduct } from '../core/reportRecords';
import { type ReportRow, rowsOf } from '../core/rows';
import { ProductHead, TableLine } from '../core/table';
import * as actions from './actions';
import { columnsFor } from './columns';
import { SearchPanel } from './SearchPanel';
import { SelectionSummary } from './SelectionSummary';
import { returnVolumeSlice } from './slice';

const text = (key: string, slots?: Record<string, string>) => t(`ManagementCockpit.HwReturnInsights.${key}`, slots);

const explainTable = () =>
  showHelp('DataTable', {
    labels: ['HwReturnInsightsHelpText', 'RepairActionHelpText'],
    list: [...REPAIR_ACTIONS_HELP, ...RATES_HELP],
  });

export default function ReturnVolumeView({ navigation }: ScreenProps) {
  const report = useSlice(returnVolumeSlice);
  const { productGroups, productName, productNumber, repairAction, customer } = report.searchPanelInputs;

  const rows = useMemo(() => rowsOf(report.table.items), [report.table]);
  const columns = useMemo(() => columnsFor(repairAction.items), [repairAction]);
  const drawRow = useCallback(
    ({ product, month, isOdd }: ReportRow<ReturnVolumeProduct, ReturnVolumeEvent>) => {
      if (month) return <TableLine values={columns.map(({ read }) => read(month))} isOdd={isOdd} />;
      const { pqatLevel2Type, pqatProductName, productNo, scrapPicturesFlag } = product;
      return (
        <ProductHead
          left={{
            icon: 'camera-photo',
            label: text('Pictures', { product: productNo }),
            disabled: !scrapPicturesFlag,
            onPress: () => navigation.navigate('HWReturnInsightsPicturesList', { customer: customer.value, productNo }),
          }}
          right={{
            icon: 'graph-line',
            label: text('Chart', { product: productNo }),
            onPress: () => navigation.navigate('ManagementHwReturnsInsightsChart', { item: product }),
          }}
          names={[
            [text('PQATLevel2Type'), pqatLevel2Type],
            [text('PQATProductName'), pqatProductName],
            [text('ProductNo'), productNo],
          ]}
          titles={columns.map(({ title }) => text(title))}
        />
      );
    },
    [columns, customer.value, navigation],
  );

  return (
    <ReportScreen
      panel={<SearchPanel navigation={navigation} />}
      summary={<SelectionSummary chart={report.chart} selectedItem={report.selectedItem} />}
      rows={rows}
      drawRow={drawRow}
      explainTable={explainTable}
      slice={returnVolumeSlice}
      report={report}
      canSearch={
        Boolean(productName.value.trim() || productNumber.value.trim()) &&
        hasCheckedItem(productGroups.items) &&
        hasCheckedItem(repairAction.items)
      }
      actions={actions}
    />
  );
}
