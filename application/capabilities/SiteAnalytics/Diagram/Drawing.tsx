import { memo } from 'react';
import Svg, { Path, Text } from 'react-native-svg';
import { Fonts } from '../../../../components/theme';
import type { DiagramColors } from './colors';
import { ledsOf } from './leds';
import { type Label, type Layout, linesOf, type PlacedBox, type PlacedLink, SIZE } from './model/layout';
import { type Strip, stripsOf } from './model/strips';

interface Shape {
  readonly color: string;
  readonly path: string;
}

const rectangle = (x: number, y: number, width: number, height: number) => `M${x} ${y}h${width}v${height}h${-width}z`;
const disc = (x: number, y: number, r: number) =>
  `M${x - r} ${y}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0z`;
const line = ({ points }: PlacedLink) => `M${points.map(({ x, y }) => `${x} ${y}`).join('L')}`;

interface ShapesProps {
  readonly shapes: readonly Shape[];
  readonly isFilled?: boolean;
  readonly opacity?: number;
}

/** Draws all shapes of one colour as a single one, so that large nodes are quick to draw. */
function Shapes({ shapes, isFilled, opacity }: ShapesProps) {
  const paths = new Map<string, string>();
  for (const { color, path } of shapes) paths.set(color, (paths.get(color) ?? '') + path);
  return [...paths].map(([color, path]) =>
    isFilled ? (
      <Path key={color} d={path} fill={color} fillOpacity={opacity} />
    ) : (
      <Path key={color} d={path} stroke={color} strokeWidth={1} fill="none" />
    ),
  );
}

/** From the top of a line of text to the foot of its letters. */
const FOOT = 5;

function Lines({ label: { lines, x, y, align }, color }: { readonly label: Label; readonly color: string }) {
  return [...lines].reverse().map((text, index) => (
    <Text
      // biome-ignore lint/suspicious/noArrayIndexKey: the lines keep their places.
      key={index}
      x={x}
      y={y + index * SIZE.line + FOOT}
      fontSize={5}
      fontFamily={Fonts.Ondrea}
      textAnchor={align}
      fill={color}
    >
      {text}
    </Text>
  ));
}

/** The background behind a line of text, which hides the cable that it names. */
const grounds = ({ lines, x, y, isCovering }: Label) =>
  (isCovering ? [...lines].reverse() : []).map((text, index) => {
    const width = text.length * SIZE.character;
    return rectangle(x - width / 2, y + index * SIZE.line, width, SIZE.line);
  });

/** Writes a unit's names into the middle of the room below its LEDs. */
function namesOf({ box, x, y, height }: PlacedBox): Label {
  const lines = linesOf(box.labels);
  const room = Math.max(0, height - SIZE.leds - lines.length * SIZE.line);
  return { lines, x: x + SIZE.block / 2, y: y + SIZE.leds + room / 2, align: 'middle' };
}

interface PictureProps {
  readonly strip: Strip;
  readonly colors: DiagramColors;
}

function Picture({ strip, colors }: PictureProps) {
  const { boxes, links, notReachable, top, width, height } = strip;
  const leds = boxes.flatMap(ledsOf);
  const colorOf = ({ link, isRootLink }: PlacedLink) =>
    isRootLink ? colors.byCode(link.status) : colors.byName(link.linkStatusColor);
  const blocks = boxes.map((one) => ({
    color: colors.byName(one.box.boxStatusColor),
    path: rectangle(one.x, one.y, SIZE.block, one.height),
  }));
  return (
    <Svg width={width} height={height} viewBox={`0 ${top} ${width} ${height}`}>
      <Shapes shapes={links.map((one) => ({ color: colorOf(one), path: line(one) }))} />
      <Shapes isFilled opacity={0.5} shapes={blocks} />
      <Shapes shapes={blocks} />
      <Path d={boxes.map(({ x, y }) => rectangle(x, y, SIZE.block, SIZE.leds)).join('')} fill="#000000" />
      <Path d={leds.map(({ x, y }) => disc(x, y, 2.7)).join('')} fill="#000000" stroke="#FFFFFF" strokeWidth={0.25} />
      <Shapes
        isFilled
        shapes={leds
          .filter(({ frequencyMs }) => frequencyMs === 0)
          .map(({ color, x, y }) => ({ color, path: disc(x, y, 2.5) }))}
      />
      <Path d={links.flatMap(({ labels }) => labels.flatMap(grounds)).join('')} fill={colors.background} />
      {leds.flatMap(({ x, y, name, legend }) =>
        [
          [legend, y - 4],
          [name, y + 7],
        ].map(
          ([text, foot]) =>
            text && (
              <Text
                key={`${x} ${foot}`}
                x={x}
                y={foot}
                fontSize={3}
                fontFamily={Fonts.Ondrea}
                textAnchor="middle"
                fill="#FFFFFF"
              >
                {text}
              </Text>
            ),
        ),
      )}
      {boxes.map((placed) => (
        <Lines key={placed.id} label={namesOf(placed)} color={colors.text} />
      ))}
      {boxes.map(({ id, x, y, height: below, ports }) => (
        <Lines key={id} label={{ lines: ports, x, y: y + below + 3, align: 'start' }} color={colors.text} />
      ))}
      {links.flatMap((placed) =>
        placed.labels.map((label, index) => (
          <Lines
            // biome-ignore lint/suspicious/noArrayIndexKey: the labels keep their places.
            key={`${placed.link.linkId} ${index}`}
            label={label}
            color={label.isCovering && !placed.isRootLink ? colorOf(placed) : colors.text}
          />
        )),
      )}
      {notReachable && <Lines label={notReachable} color={colors.notReachable} />}
    </Svg>
  );
}

interface DrawingProps {
  readonly layout: Layout;
  readonly colors: DiagramColors;
}

export const Drawing = memo(({ layout, colors }: DrawingProps) =>
  stripsOf(layout).map((strip) => <Picture key={strip.top} strip={strip} colors={colors} />),
);
