import { paramsOf, type ScreenProps } from '../../../../../base/navigation';
import { t } from '../../../../../base/texts';
import { Colors, CommonColors, useTheme } from '../../../../../components/theme';
import { ChartPage } from '../core/Chart/ChartPage';
import { monthLabel } from '../core/Chart/series';

const BARS = [
  { color: CommonColors.reportsNoActionBackground, title: 'ActionTakenScrc', count: 'noInfo' },
  { color: CommonColors.reportsFaultBackground, title: 'ScrapCount', count: 'scrap' },
  { color: CommonColors.reportsNoFaultFoundBackground, title: 'Nff', count: 'nff' },
  { color: CommonColors.reportsRepairedBackground, title: 'Repaired', count: 'repaired' },
] as const;

const text = (key: string) => t(`ManagementCockpit.HwReturnInsights.${key}`);

/** Shows for each month what became of a product's returned units. */
export default function ReturnVolumeChartView({ navigation }: ScreenProps) {
  const { events, pqatProductName, productNo } = paramsOf<'ManagementHwReturnsInsightsChart'>(navigation).item;
  const lineColor = useTheme() === 'Dark' ? CommonColors.reportsTotalReturn : Colors.light.reportsChartLine;
  const trendColor = CommonColors.reportsLinearTotalReturn;
  return (
    <ChartPage
      title={`${pqatProductName}, ${productNo}`}
      labels={events.map(({ eventDate }) => monthLabel(eventDate))}
      bars={BARS.map(({ color, count }) => ({ color, values: events.map((month) => month[count]) }))}
      lines={[{ color: lineColor, trendColor, values: events.map(({ totalReturn }) => totalReturn) }]}
      legend={[
        ...BARS.map(({ color, title }) => ({ mark: 'bar' as const, color, label: text(title) })),
        { mark: 'line', color: lineColor, label: text('TotalReturnCount') },
        { mark: 'dashes', color: trendColor, label: text('LinearTotalReturn') },
      ]}
    />
  );
}
