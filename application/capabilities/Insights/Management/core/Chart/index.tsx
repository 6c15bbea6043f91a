import { scaleBand, scaleLinear } from 'd3-scale';
import { line } from 'd3-shape';
import Svg, { Circle, G, Line, Path, Rect, Text as SvgText } from 'react-native-svg';
import { Colors, Fonts, type ThemeName } from '../../../../../../components/theme';
import { type BarSeries, type LineAxis, type LineSeries, trendOf } from './series';

export interface ChartProps {
  readonly theme: ThemeName;
  readonly width: number;
  readonly height: number;
  /** The texts below the groups of bars. */
  readonly labels: readonly string[];
  readonly bars: readonly BarSeries[];
  readonly lines: readonly LineSeries[];
  /** The lines' own axis on the right. Without it they use the axis of the bars. */
  readonly lineAxis?: LineAxis;
  /** What a screen reader says of the drawing. */
  readonly description: string;
}

const MARGIN = { top: 15, bottom: 45 };
const DIGIT = 7;
const FONT_SIZE = 11;
/** Slanted labels need this distance to be readable. */
const LABEL_ROOM = 17;

/** The room that an axis with these texts needs. */
const roomFor = (texts: readonly string[]) => 12 + DIGIT * Math.max(0, ...texts.map(({ length }) => length));

const highest = (series: readonly { readonly values: readonly (number | undefined)[] }[]) =>
  Math.max(1, ...series.flatMap(({ values }) => values.map((value) => value ?? 0)));

/** Draws bars for each month, and lines over them. */
export function Chart({ theme, width, height, labels, bars, lines, lineAxis, description }: ChartProps) {
  const { text, border } = theme === 'Dark' ? Colors.dark : Colors.light;
  const ground = height - MARGIN.bottom;
  const y = scaleLinear([0, highest(lineAxis ? bars : [...bars, ...lines])], [ground, MARGIN.top]).nice(6);
  const ticks = y.ticks(6).filter(Number.isInteger);
  const lineY = lineAxis ? scaleLinear([0, lineAxis.top], [ground, MARGIN.top]) : y;
  const lineTicks = lineAxis?.ticks ?? [];
  const left = roomFor(ticks.map(String));
  const right = width - roomFor(lineTicks);
  const months = labels.map((_, index) => index);
  const x = scaleBand(months, [left, right]).paddingInner(0.2).paddingOuter(0.1);
  const beside = scaleBand(bars.keys(), [0, x.bandwidth()]);
  const labelled = Math.ceil(LABEL_ROOM / x.step());
  const middle = (month: number) => (x(month) ?? 0) + x.bandwidth() / 2;
  const label = { fill: text, fontFamily: Fonts.OndreaBold, fontSize: FONT_SIZE };

  return (
    <Svg width={width} height={height} role="img" aria-label={description}>
      {ticks.map((tick) => (
        <G key={tick}>
          <Line x1={left} x2={right} y1={y(tick)} y2={y(tick)} stroke={border} strokeWidth={0.5} />
          <SvgText {...label} x={left - 6} y={y(tick) + FONT_SIZE / 3} textAnchor="end">
            {tick}
          </SvgText>
        </G>
      ))}
      {lineTicks.map((tick, index) => (
        <SvgText
          {...label}
          key={tick}
          x={right + 6}
          y={lineY(((lineAxis?.top ?? 0) * index) / (lineTicks.length - 1)) + FONT_SIZE / 3}
        >
          {tick}
        </SvgText>
      ))}
      {bars
        .flatMap(({ part, ...bar }, place) => [{ ...bar, place }, ...(part ? [{ ...part, place }] : [])])
        .map(({ color, values, place }) =>
          values.map((value, month) => (
            <Rect
              // biome-ignore lint/suspicious/noArrayIndexKey: a bar is its place.
              key={`${color}-${month}`}
              x={(x(month) ?? 0) + (beside(place) ?? 0)}
              y={y(value)}
              width={beside.bandwidth()}
              height={ground - y(value)}
              fill={color}
            />
          )),
        )}
      <Line x1={left} x2={right} y1={ground} y2={ground} stroke={text} />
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
          .y((value) => lineY(value ?? 0));
        const [start, end] = (trendColor && trendOf(values, lineY.domain()[1] ?? 0)) || [];
        return (
          <G key={color}>
            {start && end && (
              <Line
                x1={middle(0) + start.month * x.step()}
                x2={middle(0) + end.month * x.step()}
                y1={lineY(start.value)}
                y2={lineY(end.value)}
                stroke={trendColor}
                strokeWidth={2}
                strokeDasharray={[4, 3]}
              />
            )}
            <Path d={path(values) ?? ''} fill="none" stroke={color} strokeWidth={2} />
            {values.map(
              (value, month) =>
                // biome-ignore lint/suspicious/noArrayIndexKey: a point is its place.
                value !== undefined && <Circle key={month} cx={middle(month)} cy={lineY(value)} r={2.5} fill={color} />,
            )}
          </G>
        );
      })}
    </Svg>
  );
}
