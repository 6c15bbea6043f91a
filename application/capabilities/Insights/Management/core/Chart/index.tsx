import { scaleBand, scaleLinear } from 'd3-scale';
import { line } from 'd3-shape';
import Svg, { Circle, G, Line, Path, Rect, Text as SvgText } from 'react-native-svg';
import { Colors, Fonts, type ThemeName } from '../../../../../../components/theme';
import { type BarSeries, type LineSeries, trendOf } from './series';

export interface ChartProps {
  readonly theme: ThemeName;
  readonly width: number;
  readonly height: number;
  /** What stands under each group of bars. */
  readonly labels: readonly string[];
  readonly bars: readonly BarSeries[];
  readonly lines: readonly LineSeries[];
  /** Read out in place of the drawing. */
  readonly description: string;
}

const MARGIN = { top: 15, right: 10, bottom: 45 };
const DIGIT = 7;
const FONT_SIZE = 11;
/** How far apart slanted labels must stand to be read. */
const LABEL_ROOM = 17;

const highest = (series: readonly { readonly values: readonly (number | undefined)[] }[]) =>
  Math.max(1, ...series.flatMap(({ values }) => values.map((value) => value ?? 0)));

/** Bars for each month, and lines over them. */
export function Chart({ theme, width, height, labels, bars, lines, description }: ChartProps) {
  const { text, border } = theme === 'Dark' ? Colors.dark : Colors.light;
  const y = scaleLinear([0, highest([...bars, ...lines])], [height - MARGIN.bottom, MARGIN.top]).nice(6);
  const ticks = y.ticks(6).filter(Number.isInteger);
  const left = 12 + DIGIT * Math.max(...ticks.map((tick) => String(tick).length));
  const months = labels.map((_, index) => index);
  const x = scaleBand(months, [left, width - MARGIN.right])
    .paddingInner(0.2)
    .paddingOuter(0.1);
  const beside = scaleBand(bars.keys(), [0, x.bandwidth()]);
  const labelled = Math.ceil(LABEL_ROOM / x.step());
  const middle = (month: number) => (x(month) ?? 0) + x.bandwidth() / 2;
  const ground = height - MARGIN.bottom;
  const label = { fill: text, fontFamily: Fonts.OndreaBold, fontSize: FONT_SIZE };

  return (
    <Svg width={width} height={height} role="img" aria-label={description}>
      {ticks.map((tick) => (
        <G key={tick}>
          <Line x1={left} x2={width - MARGIN.right} y1={y(tick)} y2={y(tick)} stroke={border} strokeWidth={0.5} />
          <SvgText {...label} x={left - 6} y={y(tick) + FONT_SIZE / 3} textAnchor="end">
            {tick}
          </SvgText>
        </G>
      ))}
      {bars.map(({ color, values }, series) =>
        values.map((value, month) => (
          <Rect
            // biome-ignore lint/suspicious/noArrayIndexKey: a bar is its place.
            key={`${series}-${month}`}
            x={(x(month) ?? 0) + (beside(series) ?? 0)}
            y={y(value)}
            width={beside.bandwidth()}
            height={ground - y(value)}
            fill={color}
          />
        )),
      )}
      <Line x1={left} x2={width - MARGIN.right} y1={ground} y2={ground} stroke={text} />
      {labels.map((name, month) => (
        <G key={name}>
          <Line x1={middle(month)} x2={middle(month)} y1={ground} y2={ground + 4} stroke={text} />
          {month % labelled === 0 && (
            <SvgText
              {...label}
              textAnchor="end"
              transform={`translate(${middle(month) + 4} ${ground + 14}) rotate(-45)`}
            >
              {name}
            </SvgText>
          )}
        </G>
      ))}
      {lines.map(({ color, values, trendColor }) => {
        const path = line<number | undefined>()
          .defined((value) => value !== undefined)
          .x((_, month) => middle(month))
          .y((value) => y(value ?? 0));
        const trend = trendColor && trendOf(values);
        return (
          <G key={color}>
            {trend && (
              <Line
                x1={middle(0)}
                x2={middle(labels.length - 1)}
                y1={y(trend[0])}
                y2={y(trend[1])}
                stroke={trendColor}
                strokeWidth={2}
                strokeDasharray={[4, 3]}
              />
            )}
            <Path d={path(values) ?? ''} fill="none" stroke={color} strokeWidth={2} />
            {values.map(
              (value, month) =>
                // biome-ignore lint/suspicious/noArrayIndexKey: a point is its place.
                value !== undefined && <Circle key={month} cx={middle(month)} cy={y(value)} r={2.5} fill={color} />,
            )}
          </G>
        );
      })}
    </Svg>
  );
}
