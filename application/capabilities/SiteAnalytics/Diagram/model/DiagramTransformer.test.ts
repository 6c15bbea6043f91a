import { transformDiagram } from './DiagramTransformer';
import type { DiagramBox, DiagramLink } from './records';

/** `A1>B2` is a cable from port 1 of box A to port 2 of box B, `A1~B2` one beside the tree. Roots are in capitals. */
function diagram(cables: string, more: Readonly<Record<string, DiagramBox>> = {}) {
  const links = cables.split(' ').flatMap((cable): readonly DiagramLink[] => {
    const [, leftBoxId = '', leftLabel, kind, rightBoxId = '', rightLabel] =
      /^(\D)(\d+)([>~])(\D)(\d+)$/.exec(cable) ?? [];
    return leftBoxId ? [{ linkId: cable, leftBoxId, leftLabel, rightBoxId, rightLabel, isIpl: kind === '~' }] : [];
  });
  const ids = links.flatMap(({ leftBoxId, rightBoxId }) => [leftBoxId, rightBoxId]);
  const boxes = Object.fromEntries(ids.map((id) => [id, { isRoot: id < 'a' }]));
  return transformDiagram({
    boxes: { ...boxes, ...more },
    links: Object.fromEntries(links.map((link) => [link.linkId, link])),
  });
}

const levels = (graph: ReturnType<typeof diagram>) =>
  Object.fromEntries([...graph.boxes].map(([id, { level }]) => [id, level]));

test('a box stands behind the furthest of its parents, whatever order the cables come in', () => {
  const graph = diagram('c1>d1 A1>d2 b1>c2 A2>b2 A3>c3 A4>c4');
  expect(levels(graph)).toEqual({ A: 0, b: 1, c: 2, d: 3 });
  expect(graph.maxLevel).toBe(3);
  expect(graph.boxes.get('c')).toMatchObject({ parentCount: 2, childCount: 1 });
});

test('cables into a root and beside the tree make no box the child of another', () => {
  const graph = diagram('A1>b1 b2>B1 b3~c1 A2~b4');
  expect(levels(graph)).toEqual({ A: 0, b: 1, B: 0 });
  expect(graph.rootLinks.map(({ linkId }) => linkId)).toEqual(['b2>B1']);
  expect(graph.notReachable).toEqual(['c']);
  expect(graph.boxes.get('b')).toMatchObject({ childCount: 0, iplOut: [], iplIn: [{ to: 'A' }] });
});

test('a ring of cables ends neither the walk nor the drawing of the rest', () => {
  const graph = diagram('A1>b1 b2>c1 c2>b3 A2>d1');
  expect(levels(graph)).toEqual({ A: 0, d: 1 });
  expect(graph.notReachable).toEqual(['b', 'c']);
});

test('ports come in the order in which people count them, downwards on an extension unit', () => {
  const ports = (id: string, graph = diagram('A10>b1 A9>c1 A2>d1', { A: { isRoot: true, isXmu: id === 'xmu' } })) =>
    graph.boxes.get('A')?.children.map(({ port }) => port);
  expect(ports('plain')).toEqual(['2', '9', '10']);
  expect(ports('xmu')).toEqual(['10', '9', '2']);
});

test('a record without boxes or with cables to nowhere can still be drawn', () => {
  expect(transformDiagram({})).toMatchObject({ roots: [], notReachable: [], maxLevel: 0 });
  const link = { linkId: '1', leftBoxId: 'A', rightBoxId: 'gone' };
  expect(transformDiagram({ boxes: { A: { isRoot: true } }, links: { 1: link } }).boxes.get('A')?.children).toEqual([]);
});
