import { compareNaturally } from './naturalOrder';
import type { Connection, ConnectivityDiagram, DiagramBox, DiagramGraph, DiagramLink, GraphBox } from './records';

interface Ends {
  readonly children: Connection[];
  readonly parents: Connection[];
  readonly iplOut: Connection[];
  readonly iplIn: Connection[];
}

type Boxes = ReadonlyMap<string, DiagramBox>;

function sortPorts(connections: Connection[], isDescending = false): void {
  const direction = isDescending ? -1 : 1;
  connections.sort((a, b) => direction * compareNaturally(a.port, b.port));
}

/** Sorts the cables by what they connect. A cable into a root is kept apart: it makes no box the child of another. */
function connect(boxes: Boxes, links: readonly DiagramLink[]) {
  const ends = new Map(
    [...boxes.keys()].map((id): [string, Ends] => [id, { children: [], parents: [], iplOut: [], iplIn: [] }]),
  );
  const rootLinks: DiagramLink[] = [];
  for (const link of links) {
    const left = ends.get(link.leftBoxId);
    const right = ends.get(link.rightBoxId);
    // A cable is only drawn if both its units are there.
    if (!left || !right) continue;
    if (boxes.get(link.rightBoxId)?.isRoot) {
      rootLinks.push(link);
      continue;
    }
    const [out, into] = link.isIpl ? [left.iplOut, right.iplIn] : [left.children, right.parents];
    out.push({ port: link.leftLabel ?? '', link, to: link.rightBoxId });
    into.push({ port: link.rightLabel ?? '', link, to: link.leftBoxId });
  }
  for (const [id, { children, parents }] of ends) {
    sortPorts(children, boxes.get(id)?.isXmu);
    sortPorts(parents);
  }
  return { ends, rootLinks };
}

function reachedFrom(roots: readonly string[], ends: ReadonlyMap<string, Ends>): ReadonlySet<string> {
  const reached = new Set(roots);
  // A set that grows during a loop also gives out what was added.
  for (const id of reached) for (const { to } of ends.get(id)?.children ?? []) reached.add(to);
  return reached;
}

const distinct = (connections: readonly Connection[]) => new Set(connections.map(({ to }) => to));

/** Puts each box in a column behind all its parents. Boxes in a ring of cables, or behind one, get none. */
function levelsOf(reached: ReadonlySet<string>, ends: ReadonlyMap<string, Ends>): ReadonlyMap<string, number> {
  const waiting = new Map(
    [...reached].map((id) => [id, [...distinct(ends.get(id)?.parents ?? [])].filter((to) => reached.has(to)).length]),
  );
  const levels = new Map([...reached].filter((id) => !waiting.get(id)).map((id) => [id, 0]));
  const longest = new Map(levels);
  for (const [id, level] of levels) {
    for (const child of distinct(ends.get(id)?.children ?? [])) {
      longest.set(child, Math.max(longest.get(child) ?? 0, level + 1));
      const left = (waiting.get(child) ?? 0) - 1;
      waiting.set(child, left);
      if (left === 0) levels.set(child, longest.get(child) ?? 0);
    }
  }
  return levels;
}

/** A JSON record lists its whole numbers first, then the other keys in the order in which they came. */
export function transformDiagram({ boxes: sent, links }: ConnectivityDiagram): DiagramGraph {
  const boxes: Boxes = new Map(Object.entries(sent ?? {}));
  const { ends, rootLinks } = connect(boxes, Object.values(links ?? {}));
  const roots = [...boxes].flatMap(([id, { isRoot }]) => (isRoot ? [id] : []));
  const levels = levelsOf(reachedFrom(roots, ends), ends);
  const isDrawn = ({ to }: Connection) => levels.has(to);

  const drawn = [...boxes].flatMap(([id, box]): readonly [string, GraphBox][] => {
    const level = levels.get(id);
    const own = ends.get(id);
    if (level === undefined || !own) return [];
    const children = own.children.filter(isDrawn);
    const parents = own.parents.filter(isDrawn);
    const ipl = { iplOut: own.iplOut.filter(isDrawn), iplIn: own.iplIn.filter(isDrawn) };
    const counts = { childCount: distinct(children).size, parentCount: distinct(parents).size };
    return [[id, { id, box, level, children, parents, ...ipl, ...counts }]];
  });
  return {
    boxes: new Map(drawn),
    roots,
    rootLinks: rootLinks.filter(({ leftBoxId }) => levels.has(leftBoxId)),
    notReachable: [...boxes.keys()].filter((id) => !levels.has(id)),
    maxLevel: Math.max(0, ...levels.values()),
  };
}
