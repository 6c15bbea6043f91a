/** Bars of one colour, one for each month. */
export interface BarSeries {
  readonly color: string;
  readonly values: readonly number[];
  /** A part of each bar, in its own colour. */
  readonly part?: Omit<BarSeries, 'part'>;
}

/** A line over the months. It has a gap where a value is missing. */
export interface LineSeries {
  readonly color: string;
  readonly values: readonly (number | undefined)[];
  /** Adds the straight line that comes closest to all points. */
  readonly trendColor?: string;
}

/** An axis for the lines only: from 0 to `top`, with ticks at equal distances. */
export interface LineAxis {
  readonly top: number;
  readonly ticks: readonly string[];
}

const axisTo = (top: number): LineAxis => ({
  top,
  ticks: Array.from({ length: 11 }, (_, tick) => ((tick * top) / 10).toFixed(top < 10 ? 1 : 0)),
});

export const PERCENT_AXIS = axisTo(100);

/** The axis ends at the next full ten, or at 1 if all rates are below that. */
export function rateAxis(rates: readonly (number | undefined)[]): LineAxis {
  const highest = Math.max(0, ...rates.map((rate) => rate ?? 0));
  return axisTo(highest < 1 ? 1 : Math.ceil(highest / 10) * 10);
}

/** "202301" as "01-23" */
export const monthLabel = (month: string): string => month && `${month.slice(4)}-${month.slice(2, 4)}`;

/** A place on a line. `month` may lie between two months. */
interface ChartPoint {
  readonly month: number;
  readonly value: number;
}

/**
 * Fits a straight line to the values by least squares. It answers the two ends of that line, which lie between 0 and
 * `top`: a steep line would leave the chart before the first or the last month.
 */
export function trendOf(
  values: readonly (number | undefined)[],
  top: number,
): readonly [start: ChartPoint, end: ChartPoint] | undefined {
  const points = values.flatMap((value, month) => (value === undefined ? [] : [{ month, value }]));
  if (points.length < 2) return undefined;
  const mean = (read: (point: ChartPoint) => number) =>
    points.reduce((sum, point) => sum + read(point), 0) / points.length;
  const meanX = mean(({ month }) => month);
  const meanY = mean(({ value }) => value);
  const slope =
    mean(({ month, value }) => (month - meanX) * (value - meanY)) / mean(({ month }) => (month - meanX) ** 2);
  const endAt = (month: number): ChartPoint => {
    const exact = meanY + slope * (month - meanX);
    const value = Math.min(Math.max(exact, 0), top);
    return value === exact ? { month, value } : { month: meanX + (value - meanY) / slope, value };
  };
  return [endAt(0), endAt(values.length - 1)];
}
