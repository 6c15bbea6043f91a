import Yoga, {
  Align,
  Direction,
  Display,
  Edge,
  Errata,
  FlexDirection,
  Justify,
  MeasureMode,
  type Node,
  Overflow,
  PositionType,
  Wrap,
} from 'yoga-layout';
import { type Shape, textOf, type View } from './native/screen';
import { isButton, nameOf, visible } from './visible';

// As React Native sets up Yoga, which places its views on every phone.
const config = Yoga.Config.create();
config.setErrata(Errata.All);

/** The styles that are words, each with what Yoga calls it and its words. */
const WORDS: Readonly<Record<string, readonly [string, object]>> = {
  flexDirection: ['FlexDirection', FlexDirection],
  flexWrap: ['FlexWrap', Wrap],
  justifyContent: ['JustifyContent', Justify],
  alignContent: ['AlignContent', Align],
  alignItems: ['AlignItems', Align],
  alignSelf: ['AlignSelf', Align],
  position: ['PositionType', PositionType],
  overflow: ['Overflow', Overflow],
  display: ['Display', Display],
};
const FIGURE = /^((min|max)?(width|height)|flex(Grow|Shrink|Basis)?|aspectRatio)$/i;
const EDGE = /^(margin|padding|border|)(Top|Right|Bottom|Left|Horizontal|Vertical|)(Width)?$/i;

const capital = (name: string) => name.replace(/(?:^|-)(\w)/g, (_, letter: string) => letter.toUpperCase());

function setStyle(node: Node, props: View['props']): void {
  const set = (what: string, ...values: unknown[]) =>
    (node as unknown as Record<string, (...values: unknown[]) => void>)[`set${what}`]?.(...values);
  for (const [name, value] of Object.entries(props)) {
    if (typeof value !== 'number' && typeof value !== 'string') continue;
    const word = WORDS[name];
    const edge = EDGE.exec(name);
    if (word) set(word[0], (word[1] as Record<string, number>)[capital(String(value))]);
    else if (FIGURE.test(name)) set(capital(name), value);
    else if (edge) set(capital(edge[1] || 'position'), Edge[capital(edge[2] || 'all') as 'All'], value);
  }
}

/** About as large as its letters are. */
function measureText(node: Node, view: View): void {
  const { fontSize = 14, lineHeight, numberOfLines } = view.props as Readonly<Record<string, number | undefined>>;
  const length = textOf(view).length * fontSize * 0.55;
  node.setMeasureFunc((room, mode) => {
    const width = mode === MeasureMode.Undefined ? length : Math.min(length, room);
    const lines = Math.min(Math.ceil(length / Math.max(1, width)), numberOfLines || Number.POSITIVE_INFINITY);
    return { width, height: lines * (lineHeight ?? fontSize * 1.25) };
  });
}

function build(view: View): Node {
  const node = Yoga.Node.create(config);
  setStyle(node, view.props);
  if (/Text/.test(view.kind)) measureText(node, view);
  else for (const [index, child] of view.children.entries()) node.insertChild(build(child), index);
  return node;
}

/**
 * The buttons that lie, also in part, under the phone's own bars or outside the screen. One that scrolls can be brought
 * to wherever its list or page is.
 */
export function outOfReach(views: readonly View[], { width, height, insets }: Shape): readonly string[] {
  const found: string[] = [];
  const buttons = new Set(visible(views, isButton));
  const look = (view: View, node: Node, x: number, y: number, isScrolled = false) => {
    const place = node.getComputedLayout();
    const [left, top] = [x + place.left, y + place.top];
    const [right, bottom] = [left + place.width, top + place.height];
    const isScroller = /ScrollView$/.test(view.kind);
    const isMeant = isScroller ? visible([view], (one) => buttons.has(one)).length > 0 : buttons.has(view);
    const isFree =
      left >= insets.left && top >= insets.top && right <= width - insets.right && bottom <= height - insets.bottom;
    if (isMeant && !isScrolled && !isFree) {
      const what = isScroller ? 'What scrolls' : nameOf(view);
      found.push(`${what}: ${[left, top, right, bottom].map(Math.round).join(' ')}`);
    }
    if (!node.getChildCount()) return;
    for (const [index, child] of view.children.entries()) {
      look(child, node.getChild(index), left, top, isScrolled || isScroller);
    }
  };
  for (const view of views) {
    const root = build(view);
    root.calculateLayout(width, height, Direction.LTR);
    look(view, root, 0, 0);
    root.freeRecursive();
  }
  return found;
}
