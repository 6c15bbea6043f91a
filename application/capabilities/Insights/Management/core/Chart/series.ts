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

/** Fits a straight line to the values by least squares. Answers its values at the first and the last month. */
export function trendOf(values: readonly (number | undefined)[]): readonly [first: number, last: number] | undefined {
  const points = values.flatMap((y, x) => (y === undefined ? [] : [{ x, y }]));
  if (points.length < 2) return undefined;
  const mean = (read: (point: (typeof points)[number]) => number) =>
    points.reduce((sum, point) => sum + read(point), 0) / points.length;
  const [meanX, meanY] = [mean(({ x }) => x), mean(({ y }) => y)];
  const slope = mean(({ x, y }) => (x - meanX) * (y - meanY)) / mean(({ x }) => (x - meanX) ** 2);
  return [meanY - slope * meanX, meanY + slope * (values.length - 1 - meanX)];
}
