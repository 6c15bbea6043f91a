import type { Connection, DiagramGraph, DiagramLink, GraphBox } from './records';

/** In units of the drawing. */
export const SIZE = {
  block: 50,
  leastHeight: 25,
  perCable: 50,
  column: 100,
  gap: 7,
  line: 6,
  character: 4,
  leds: 20,
  /** Room for the cables into roots, at the left. */
  rootCables: 25,
} as const;

export interface Point {
  readonly x: number;
  readonly y: number;
}

/** Lines of text. The last one stands at the top, as on the units themselves. */
export interface Label extends Point {
  readonly lines: readonly string[];
  readonly align: 'start' | 'middle' | 'end';
  /** The label lies over a line, which must not cross its letters. */
  readonly isCovering?: boolean;
}

export interface PlacedBox extends Point {
  readonly id: string;
  readonly box: GraphBox['box'];
  readonly height: number;
  readonly ports: readonly string[];
}

export interface PlacedLink {
  readonly link: DiagramLink;
  readonly points: readonly Point[];
  readonly labels: readonly Label[];
  readonly isRootLink?: boolean;
}

export interface Layout {
  readonly boxes: readonly PlacedBox[];
  readonly links: readonly PlacedLink[];
  readonly notReachable?: Label;
  readonly width: number;
  readonly height: number;
}

const widthOf = (lines: readonly string[]) => Math.max(0, ...lines.map((line) => line.length)) * SIZE.character;

const portsOf = ({ box }: GraphBox) =>
  Object.entries(box.portLabels ?? {}).map(([port, texts]) => `${texts.join('')}:${port}`);

const heightWithPorts = ({ height, ports }: PlacedBox) =>
  height + (ports.length > 0 ? ports.length * SIZE.line + 3 : 0);

/** Puts each box into its column, beside the first of its parents that is placed. */
function placeBoxes({ boxes, roots }: DiagramGraph, left: number) {
  const placed = new Map<string, PlacedBox>();

  /** Answers the height of the box together with everything that hangs on it. */
  const place = (graphBox: GraphBox, top: number): number => {
    const { id, box, children, parents, level, childCount, parentCount } = graphBox;
    let offset = 0;
    for (const { to } of children) {
      const child = boxes.get(to);
      if (!child) continue;
      offset += (placed.has(to) ? 0 : place(child, top + offset)) + SIZE.gap;
    }
    offset = Math.max(0, offset - SIZE.gap);
    const ofBaseband = Math.max(parentCount * 25, childCount * (SIZE.leastHeight + SIZE.gap));
    const least = children.length === 0 ? SIZE.leastHeight : box.isBbp ? ofBaseband : offset;
    const height = Math.max(least, SIZE.perCable * parents.length);
    const own = { id, box, x: left + SIZE.column * level, y: top, height, ports: portsOf(graphBox) };
    placed.set(id, own);
    return Math.max(heightWithPorts(own), offset);
  };

  let bottom = 0;
  for (const id of roots) {
    const root = boxes.get(id);
    if (root) bottom += place(root, bottom) + SIZE.gap;
  }
  return { placed, bottom };
}

/** The height at which a cable leaves a box. All ends share its side evenly, in the order of the ports. */
const portHeight = ({ y, height }: PlacedBox, ends: readonly Connection[], link: DiagramLink) =>
  y + (height / ends.length) * (ends.findIndex((end) => end.link === link) + 0.5);

const isWithin = (height: number, box: PlacedBox) => height > box.y && height < box.y + heightWithPorts(box);

const textOf = (text?: string | null): readonly string[] => (text ? [text] : []);

function placeCable(link: DiagramLink, from: PlacedBox, to: PlacedBox, ends: readonly [number, number]): PlacedLink {
  const [start, end] = isWithin(ends[1], from) ? [ends[1], ends[1]] : isWithin(ends[0], to) ? [ends[0], ends[0]] : ends;
  const left = from.x + SIZE.block;
  const middle = link.middleLabels ?? [];
  return {
    link,
    points: [
      { x: left, y: start },
      { x: to.x, y: end },
    ],
    labels: [
      { lines: textOf(link.leftLabel), x: left + 3, y: start - 9, align: 'start' },
      { lines: textOf(link.rightLabel), x: to.x - 3, y: end - 9, align: 'end' },
      {
        lines: middle,
        x: (left + to.x) / 2,
        y: (start + end - middle.length * SIZE.line) / 2,
        align: 'middle',
        isCovering: true,
      },
    ],
  };
}

/** Draws a cable beside the tree, from one box down to another. */
function placeIpl(link: DiagramLink, from: PlacedBox, to: PlacedBox, x: number): PlacedLink {
  const [top, bottom] = [from.y + heightWithPorts(from), to.y];
  const middle = link.middleLabels ?? [];
  return {
    link,
    points: [
      { x, y: top },
      { x, y: bottom },
    ],
    labels: [
      { lines: textOf(link.leftLabel), x: x - 3, y: top + 3, align: 'end' },
      { lines: textOf(link.rightLabel), x: x - 3, y: bottom - 9, align: 'end' },
      { lines: middle, x, y: (top + bottom - middle.length * SIZE.line) / 2, align: 'middle', isCovering: true },
    ],
  };
}

/** Draws a cable around the left edge, from one box down to a root. */
function placeRootLink(link: DiagramLink, from: PlacedBox, root: PlacedBox): PlacedLink {
  const [upper, lower] = [from.y + heightWithPorts(from) - 13, root.y + 13];
  const middle = link.middleLabels ?? [];
  const [edge, far] = [SIZE.rootCables, 3];
  return {
    link,
    isRootLink: true,
    points: [
      { x: edge, y: upper },
      { x: far, y: upper },
      { x: far, y: lower },
      { x: edge, y: lower },
    ],
    labels: [
      { lines: textOf(link.leftLabel), x: edge - 3, y: upper - 9, align: 'end' },
      { lines: textOf(link.rightLabel), x: edge - 3, y: lower + 3, align: 'end' },
      {
        lines: middle,
        x: (edge + far) / 2,
        y: (upper + lower - middle.length * SIZE.line) / 2,
        align: 'middle',
        isCovering: true,
      },
    ],
  };
}

/** Works out where everything stands, and leaves the graph unchanged. */
export function layOut(graph: DiagramGraph): Layout {
  const { boxes, rootLinks, notReachable, maxLevel } = graph;
  const left = rootLinks.length > 0 ? SIZE.rootCables : 0;
  const { placed, bottom } = placeBoxes(graph, left);

  const links: PlacedLink[] = [];
  for (const from of placed.values()) {
    const { children = [], iplOut = [] } = boxes.get(from.id) ?? {};
    for (const { link, to: id } of children) {
      const to = placed.get(id);
      if (!to) continue;
      const ends = [portHeight(from, children, link), portHeight(to, boxes.get(id)?.parents ?? [], link)] as const;
      links.push(placeCable(link, from, to, ends));
    }
    for (const [index, { link, to: id }] of iplOut.entries()) {
      const to = placed.get(id);
      const slot = SIZE.block / iplOut.length;
      if (to) links.push(placeIpl(link, from, to, from.x + slot * (index + 0.5)));
    }
  }
  for (const link of rootLinks) {
    const [from, root] = [placed.get(link.leftBoxId), placed.get(link.rightBoxId)];
    if (from && root) links.push(placeRootLink(link, from, root));
  }

  const lastColumn = [...placed.values()].filter(({ id }) => boxes.get(id)?.level === maxLevel);
  const lastWidth = Math.max(SIZE.block, ...lastColumn.map(({ ports }) => widthOf(ports)));
  return {
    boxes: [...placed.values()],
    links,
    notReachable: notReachable.length > 0 ? { lines: notReachable, x: 0, y: bottom, align: 'start' } : undefined,
    width: left + SIZE.column * maxLevel + lastWidth,
    height: bottom + notReachable.length * SIZE.line,
  };
}
