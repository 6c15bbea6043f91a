import { paramsOf, type ScreenProps } from '../../../../../base/navigation';
import { t } from '../../../../../base/texts';
import { Colors, CommonColors, useTheme } from '../../../../../components/theme';
import { ChartPage } from '../core/Chart/ChartPage';
import { monthLabel, rateAxis } from '../core/Chart/series';
import { returnRateOf } from './products';

const text = (key: string) => t(`ManagementCockpit.HwReturnRateInsights.${key}`);

/** Shows for each month how many units of a product were installed, and how many of them came back. */
export default function ReturnRateChartView({ navigation }: ScreenProps) {
  const { events, productName, productNo } = paramsOf<'ManagementHwReturnsRateInsightsChart'>(navigation).item;
  const lineColor = useTheme() === 'Dark' ? CommonColors.reportsTotalReturn : Colors.light.reportsChartLine;
  const barColor = CommonColors.reportsNoActionBackground;
  const rates = events.map(returnRateOf);
  return (
    <ChartPage
      title={`${productName}, ${productNo}`}
      labels={events.map(({ yearAndMonth }) => monthLabel(yearAndMonth))}
      bars={[{ color: barColor, values: events.map(({ installedBase }) => installedBase) }]}
      lines={[{ color: lineColor, values: rates, trendColor: CommonColors.reportsLinearTotalReturn }]}
      lineAxis={rateAxis(rates)}
      legend={[
        { mark: 'bar', color: barColor, label: text('InstalledBase') },
        { mark: 'line', color: lineColor, label: text('Charts.ReturnRate') },
      ]}
    />
  );
}
