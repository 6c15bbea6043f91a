/** Bars of one colour, one for each month. */
export interface BarSeries {
  readonly color: string;
  readonly values: readonly number[];
}

/** A line over the months. It has a gap where a value is missing. */
export interface LineSeries {
  readonly color: string;
  readonly values: readonly (number | undefined)[];
  /** Adds the straight line that comes closest to all points. */
  readonly trendColor?: string;
}

/** "202301" as "01-23" */
export const monthLabel = (month: string): string => `${month.slice(4)}-${month.slice(2, 4)}`;

/** The values of the straight line with the least squares of distances, at the first and the last month. */
export function trendOf(values: readonly (number | undefined)[]): readonly [first: number, last: number] | undefined {
  const points = values.flatMap((y, x) => (y === undefined ? [] : [{ x, y }]));
  if (points.length < 2) return undefined;
  const mean = (read: (point: (typeof points)[number]) => number) =>
    points.reduce((sum, point) => sum + read(point), 0) / points.length;
  const [meanX, meanY] = [mean(({ x }) => x), mean(({ y }) => y)];
  const slope = mean(({ x, y }) => (x - meanX) * (y - meanY)) / mean(({ x }) => (x - meanX) ** 2);
  return [meanY - slope * meanX, meanY + slope * (values.length - 1 - meanX)];
}
