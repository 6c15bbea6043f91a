import { memo } from 'react';
import Svg, { Circle, G, Path, Rect, Text } from 'react-native-svg';
import { Fonts } from '../../../../components/theme';
import type { DiagramColors } from './colors';
import { ledsOf, type PlacedLed } from './leds';
import { type Label, type Layout, type PlacedBox, type PlacedLink, type Point, SIZE } from './model/layout';

/** From the top of a line of text to the foot of its letters. */
const FOOT = 5;

interface LinesProps {
  readonly label: Label;
  readonly color: string;
  readonly colors: DiagramColors;
}

function Lines({ label: { lines, x, y, align, isCovering }, color, colors }: LinesProps) {
  return [...lines].reverse().map((line, index) => {
    const top = y + index * SIZE.line;
    const width = line.length * SIZE.character;
    return (
      // biome-ignore lint/suspicious/noArrayIndexKey: the lines keep their places.
      <G key={index}>
        {isCovering && <Rect x={x - width / 2} y={top} width={width} height={SIZE.line} fill={colors.background} />}
        <Text x={x} y={top + FOOT} fontSize={5} fontFamily={Fonts.Ondrea} textAnchor={align} fill={color}>
          {line}
        </Text>
      </G>
    );
  });
}

function Led({ led: { x, y, name, legend, color, frequencyMs } }: { readonly led: PlacedLed }) {
  const text = (value: string, at: number) => (
    <Text x={x} y={at} fontSize={3} fontFamily={Fonts.Ondrea} textAnchor="middle" fill="#FFFFFF">
      {value}
    </Text>
  );
  return (
    <>
      {legend !== '' && text(legend, y - 4)}
      <Circle cx={x} cy={y} r={2.6} fill={frequencyMs > 0 ? '#000000' : color} stroke="#FFFFFF" strokeWidth={0.25} />
      {text(name, y + 7)}
    </>
  );
}

function Box({ placed, colors }: { readonly placed: PlacedBox; readonly colors: DiagramColors }) {
  const { box, x, y, height, ports } = placed;
  const color = colors.byName(box.boxStatusColor);
  const names = box.labels ?? [];
  const room = height - SIZE.leds;
  const top = room > names.length * SIZE.line ? y + SIZE.leds + (room - names.length * SIZE.line) / 2 : y + SIZE.leds;
  return (
    <>
      <Rect x={x} y={y} width={SIZE.block} height={height} fill={`${color}80`} stroke={color} strokeWidth={1} />
      <Rect x={x} y={y} width={SIZE.block} height={SIZE.leds} fill="#000000" />
      {ledsOf(placed).map((led) => (
        <Led key={led.name} led={led} />
      ))}
      <Lines
        label={{ lines: names, x: x + SIZE.block / 2, y: top, align: 'middle' }}
        color={colors.text}
        colors={colors}
      />
      <Lines label={{ lines: ports, x, y: y + height + 3, align: 'start' }} color={colors.text} colors={colors} />
    </>
  );
}

const pathOf = (points: readonly Point[]) => `M${points.map(({ x, y }) => `${x} ${y}`).join('L')}`;

const colorOf = ({ link, isRootLink }: PlacedLink, colors: DiagramColors) =>
  isRootLink ? colors.byCode(link.status) : colors.byName(link.linkStatusColor);

/** Cables of one colour are one line to draw. */
function Cables({ links, colors }: { readonly links: readonly PlacedLink[]; readonly colors: DiagramColors }) {
  const paths = new Map<string, string>();
  for (const placed of links) {
    const color = colorOf(placed, colors);
    paths.set(color, (paths.get(color) ?? '') + pathOf(placed.points));
  }
  return [...paths].map(([color, path]) => <Path key={color} d={path} stroke={color} strokeWidth={1} fill="none" />);
}

interface DrawingProps {
  readonly layout: Layout;
  readonly colors: DiagramColors;
}

export const Drawing = memo(({ layout, colors }: DrawingProps) => {
  const { boxes, links, notReachable, width, height } = layout;
  return (
    <Svg width={width} height={height}>
      {boxes.map((placed) => (
        <Box key={placed.id} placed={placed} colors={colors} />
      ))}
      <Cables links={links} colors={colors} />
      {links.flatMap((placed) =>
        placed.labels.map((label, index) => (
          <Lines
            // biome-ignore lint/suspicious/noArrayIndexKey: the labels keep their places.
            key={`${placed.link.linkId} ${index}`}
            label={label}
            color={label.isCovering && !placed.isRootLink ? colorOf(placed, colors) : colors.text}
            colors={colors}
          />
        )),
      )}
      {notReachable && <Lines label={notReachable} color={colors.notReachable} colors={colors} />}
    </Svg>
  );
});
