import { paramsOf, type ScreenProps } from '../../../../../base/navigation';
import { t } from '../../../../../base/texts';
import { CommonColors } from '../../../../../components/theme';
import { ChartPage } from '../core/Chart/ChartPage';
import { monthLabel, PERCENT_AXIS } from '../core/Chart/series';
import type { ReturnRateRow } from '../core/reportRecords';
import { shareOf } from './products';

const text = (key: string) => t(`ManagementCockpit.HwReturnRateInsights.Charts.${key}`);

const { reportsTotalReturn, reportsNoActionBackground, errorRed, greenSuccess } = CommonColors;

const percent = (share: number | undefined) => (share === undefined ? undefined : share * 100);

/** Shows for each month how many of a product's returns were scrapped, and how many had no fault. */
export default function ScrapAndNffChartView({ navigation }: ScreenProps) {
  const { events, productName, productNo } = paramsOf<'ManagementHwReturnsRateReturnRateChart'>(navigation).item;
  // A trend has the colour of its line, which tells the reader that they belong together.
  const lineOf = (color: string, share: (month: ReturnRateRow) => number | undefined) => ({
    color,
    values: events.map((month) => percent(share(month))),
    trendColor: color,
  });
  return (
    <ChartPage
      title={`${productName}, ${productNo}`}
      labels={events.map(({ yearAndMonth }) => monthLabel(yearAndMonth))}
      bars={[
        {
          color: reportsTotalReturn,
          values: events.map(({ totalReturn }) => totalReturn),
          part: { color: reportsNoActionBackground, values: events.map(({ noInfoCount }) => noInfoCount) },
        },
      ]}
      lines={[
        lineOf(errorRed, (month) => shareOf(month.scrapCount, month)),
        lineOf(greenSuccess, (month) => shareOf(month.nffCount, month)),
      ]}
      lineAxis={PERCENT_AXIS}
      legend={[
        { mark: 'bar', color: reportsTotalReturn, label: text('TotalReturn') },
        { mark: 'bar', color: reportsNoActionBackground, label: text('NoInfo') },
        { mark: 'line', color: errorRed, label: text('ScrapRate') },
        { mark: 'line', color: greenSuccess, label: text('NFFRate') },
      ]}
      note={text('RateFilter')}
    />
  );
}
