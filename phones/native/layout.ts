import Yoga, {
  Align,
  Direction,
  Display,
  Edge,
  Errata,
  FlexDirection,
  Gutter,
  Justify,
  MeasureMode,
  type Node,
  Overflow,
  PositionType,
  Wrap,
} from 'yoga-layout';
import type { Shape, View } from './screen';

export interface Place {
  /** The position within the parent. */
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
  /** The position on the screen while nothing is scrolled. */
  readonly left: number;
  readonly top: number;
  /** How much higher it stands now, since the user or the app has scrolled. */
  readonly scrolled: number;
}

const config = Yoga.Config.create();
config.setErrata(Errata.All);
config.setPointScaleFactor(3);

const CHOICES: Readonly<Record<string, object>> = {
  FlexDirection,
  JustifyContent: Justify,
  AlignItems: Align,
  AlignSelf: Align,
  AlignContent: Align,
  FlexWrap: Wrap,
  Overflow,
  Display,
};
const LENGTHS = ['Width', 'Height', 'MinWidth', 'MinHeight', 'MaxWidth', 'MaxHeight', 'AspectRatio'];
const FLEXES = ['Flex', 'FlexGrow', 'FlexShrink', 'FlexBasis'];
const EDGES = ['', 'Horizontal', 'Vertical', 'Left', 'Right', 'Top', 'Bottom', 'Start', 'End'];

/** Views whose size the system decides, in points. */
const OWN_SIZES: Readonly<Record<string, readonly [number, number]>> = {
  AndroidSwitch: [47, 27],
  Switch: [51, 31],
  AndroidProgressBar: [48, 48],
};

/** The layout engine writes "flexDirection" as `FlexDirection`, and "space-between" as `SpaceBetween`. */
const engineName = (name: string) => name.replace(/(?:^|-)(\w)/g, (_, letter: string) => letter.toUpperCase());
const propName = (name: string) => name.charAt(0).toLowerCase() + name.slice(1);

function style(node: Node, { props }: View): void {
  const set = (name: string, ...given: unknown[]) => {
    if (['number', 'string'].includes(typeof given.at(-1))) Reflect.get(node, `set${name}`).apply(node, given);
  };
  for (const [name, choices] of Object.entries(CHOICES)) {
    const choice = Reflect.get(choices, engineName(String(props[propName(name)])));
    if (choice !== undefined) set(name, choice);
  }
  for (const name of [...LENGTHS, ...FLEXES]) set(name, props[propName(name)]);
  if (props.position === 'absolute') node.setPositionType(PositionType.Absolute);
  set('Gap', Gutter.All, props.gap);
  for (const name of EDGES) {
    const edge = name ? Reflect.get(Edge, name) : Edge.All;
    set('Margin', edge, props[`margin${name}`]);
    set('Padding', edge, props[`padding${name}`]);
    set('Border', edge, props[`border${name}Width`]);
    set('Position', edge, props[name ? propName(name) : 'inset']);
  }
}

/** Estimates the size of a text: letters are half as wide as they are high. */
function sizeOfText(view: View, text: string, most: number, textSize = 1) {
  const { fontSize = 14, lineHeight = Number(fontSize) * 1.3, numberOfLines = 0, ...font } = fontOf(view);
  const larger = Math.min(textSize, Number(font.maxFontSizeMultiplier) || textSize);
  const width = (text.length * Number(fontSize) * larger) / 2;
  const lines = Math.max(1, text.split('\n').length, Math.ceil(width / Math.max(most, 1)));
  return {
    width: Math.min(width, most),
    height: Number(lineHeight) * larger * (Number(numberOfLines) ? Math.min(lines, Number(numberOfLines)) : lines),
  };
}

/** Whether a word of this text does not fit into its line, so that it is broken up. */
export const isBroken = (view: View, text: string, width: number, { textSize }: Shape): boolean =>
  !view.props.numberOfLines &&
  text.split(/\s/).some((word) => sizeOfText(view, word, Infinity, textSize).width > width + 1);

/** The size of the letters often stands in a text within the text. */
const fontOf = ({ props, children }: View): View['props'] =>
  props.fontSize === undefined && children[0] ? { ...children[0].props, ...props } : props;

/** A window covers the whole screen, wherever the app opens it. */
export const isWindow = ({ kind }: View): boolean => kind === 'RCTModalHostView';

const CORNER = { left: 0, top: 0, scrolled: 0 };

function build(view: View, shape: Shape, textOf: (view: View) => string): Node {
  const node = Yoga.Node.create(config);
  style(node, view);
  const { kind, props } = view;
  const own = OWN_SIZES[kind];
  if (own) node.setMeasureFunc(() => ({ width: own[0], height: own[1] }));
  else if (/Text(Input(View)?)?$/.test(kind)) {
    const text = textOf(view) || String(props.text ?? '');
    node.setMeasureFunc((width, mode) =>
      sizeOfText(view, text, mode === MeasureMode.Undefined ? Infinity : width, shape.textSize),
    );
  } else if (!kind.startsWith('RNSVG')) {
    for (const [index, child] of view.children.entries()) node.insertChild(build(child, shape, textOf), index);
  }
  if (isWindow(view)) {
    node.setPositionType(PositionType.Absolute);
    node.setWidth(shape.width);
    node.setHeight(shape.height);
  }
  return node;
}

/** Computes where each view stands, with the phones' own layout engine. */
export function layOut(
  views: readonly View[],
  shape: Shape,
  textOf: (view: View) => string,
  scrolledOf: (view: View) => number,
): ReadonlyMap<number, Place> {
  const places = new Map<number, Place>();
  const read = (view: View, node: Node, parent: Pick<Place, 'left' | 'top' | 'scrolled'>): void => {
    const { left: x, top: y, width, height } = node.getComputedLayout();
    const corner = isWindow(view) ? CORNER : { left: parent.left + x, top: parent.top + y, scrolled: parent.scrolled };
    const place = { x, y, width, height, ...corner };
    places.set(view.tag, place);
    const inner = { ...place, scrolled: place.scrolled + scrolledOf(view) };
    for (let index = 0; index < node.getChildCount(); index += 1) {
      const child = view.children[index];
      if (child) read(child, node.getChild(index), inner);
    }
  };
  for (const view of views) {
    const root = build(view, shape, textOf);
    root.calculateLayout(shape.width, shape.height, Direction.LTR);
    read(view, root, CORNER);
    root.freeRecursive();
  }
  return places;
}
