import { transformDiagram } from './DiagramTransformer';
import { layOut } from './layout';
import { stripsOf } from './strips';

test('a high drawing is cut where units and cables lie, and nothing is lost', () => {
  const radios = Array.from({ length: 100 }, (_, index) => `radio ${index}`);
  const cable = (rightBoxId: string) => ({ linkId: rightBoxId, leftBoxId: 'baseband', rightBoxId });
  const layout = layOut(
    transformDiagram({
      boxes: { baseband: { isRoot: true }, lost: {}, ...Object.fromEntries(radios.map((id) => [id, {}])) },
      links: Object.fromEntries(radios.map((id) => [id, cable(id)])),
    }),
  );
  const strips = stripsOf(layout);
  expect(strips.reduce((sum, { height }) => sum + height, 0)).toBe(layout.height);
  const shown = (id: string) => strips.filter(({ boxes }) => boxes.some((box) => box.id === id)).length;
  expect(shown('baseband')).toBe(strips.length);
  // Each is 50 high, with a gap of 7 below it. So each of the three cuts goes through one.
  expect(radios.map(shown).filter((count) => count === 2)).toHaveLength(3);
  expect(radios.every(shown)).toBe(true);
  expect(strips.map(({ notReachable }) => notReachable?.lines)).toEqual([undefined, undefined, undefined, ['lost']]);
});
