import { expect, test } from 'vitest';
import { type Side, sideAfterSwipe, sideAfterTap } from './useSwipe';

const both = { left: 1, right: 2 };
const onlyRight = { left: 0, right: 2 };

test.each<[open: Side | undefined, dx: number, counts: typeof both, after: Side | undefined]>([
  [undefined, 40, both, 'left'],
  [undefined, -40, both, 'right'],
  [undefined, 40, onlyRight, undefined],
  [undefined, -40, { left: 0, right: 0 }, undefined],
  // A swipe back only closes the open panel. The other one needs a second swipe.
  ['left', -40, both, undefined],
  ['left', 40, both, 'left'],
  ['right', 40, both, undefined],
  ['right', -40, both, 'right'],
])('with %s open, a swipe of %d leaves %s', (open, dx, counts, after) => {
  expect(sideAfterSwipe(open, dx, counts)).toBe(after);
});

test.each<[open: Side | undefined, counts: typeof both, after: Side | undefined]>([
  [undefined, both, 'right'],
  [undefined, { left: 1, right: 0 }, undefined],
  ['left', both, 'left'],
  ['right', both, 'right'],
])('with %s open, a tap on a row with %j leaves %s', (open, counts, after) => {
  expect(sideAfterTap(open, counts)).toBe(after);
});
