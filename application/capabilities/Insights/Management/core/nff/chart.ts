import { Animated } from 'react-native';
import type { NffArea } from '../reportRecords';

/** The returns of one repair action, area by area. */
interface NffSeries {
  readonly name: string;
  readonly color: string;
  /** `animated` grows from 0 to the value when the chart appears. */
  readonly values: readonly { readonly value: number; readonly animated: Animated.Value }[];
}

/** Stacked bars, with one bar for each area. */
export interface NffChartData {
  readonly xAxis: { readonly name: string; readonly items: readonly { readonly name: string }[] };
  readonly yAxis: {
    readonly name: string;
    /** How many steps the scale has. */
    readonly scaleAreaCount: number;
    readonly scaleAreaSize?: number;
    readonly items: readonly { readonly index: number; readonly value: number }[];
  };
  readonly series: { readonly name: string; readonly items: readonly NffSeries[] };
  /** The height of the highest bar. */
  readonly maxTotalValue: number;
}

const CHART_COLORS = ['#7c7270', '#59a14f', '#f28e2b'];

/** Fits the scale to the highest bar, in round steps. */
export function computeChartScale(chart: NffChartData): NffChartData {
  const { xAxis, yAxis, series } = chart;
  const totals = xAxis.items.map((_, place) =>
    series.items.reduce((sum, { values }) => sum + (values[place]?.value ?? 0), 0),
  );
  const maxTotalValue = Math.max(0, ...totals);
  const { scaleAreaCount } = yAxis;
  if (scaleAreaCount === 0) return { ...chart, maxTotalValue };

  const exact = maxTotalValue / scaleAreaCount;
  let step = 0.5;
  for (let rest = exact; rest > 10; rest /= 10) step *= 10;
  const scaleAreaSize = Math.ceil(exact / step) * step;
  const items = Array.from({ length: scaleAreaCount }, (_, index) => ({ index, value: index * scaleAreaSize }));
  return {
    ...chart,
    maxTotalValue,
    yAxis: { ...yAxis, scaleAreaSize, items: items.filter(({ value }) => value <= maxTotalValue) },
  };
}

/** The chart shows the repair actions of the first area that has any. */
export function buildNffChart(areas: readonly NffArea[]): NffChartData {
  const actions = areas.find(({ items }) => items.length > 0)?.items ?? [];
  const valuesOf = (action: string) =>
    areas.map(({ items }) => ({
      value: items.find(({ name }) => name === action)?.value ?? 0,
      animated: new Animated.Value(0),
    }));
  return computeChartScale({
    xAxis: { name: 'RUZ Area', items: areas.map(({ name }) => ({ name: name || 'NULL' })) },
    yAxis: { name: 'Total return count', scaleAreaCount: 6, items: [] },
    series: {
      name: 'NFF_Color',
      items: actions.map(({ name }, place) => ({
        name,
        color: CHART_COLORS[place % CHART_COLORS.length] as string,
        values: valuesOf(name),
      })),
    },
    maxTotalValue: 0,
  });
}

/** Makes the bars grow, one colour after the other. */
export const runAnimation = ({ series }: NffChartData): void =>
  Animated.sequence(
    series.items.map(({ values }) =>
      Animated.parallel(
        values.map(({ value, animated }) => Animated.timing(animated, { toValue: value, useNativeDriver: false })),
      ),
    ),
  ).start();
