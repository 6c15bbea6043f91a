import { type Column, cellOf, type Look, plainCellOf } from './columns';
import { stepLeft, stepRight } from './steps';

const column = (look?: Look<string>): Column<string> => ({ label: '', width: 1, value: (row) => row, look });

test.each([
  ['lock', 'LOCKED', 'lock-locked'],
  ['lock', '', 'lock-unlocked'],
  ['openLock', 'UNLOCKED', 'lock-unlocked'],
  ['openLock', '', 'lock-locked'],
  ['state', 'DISABLED', 'minus-circle'],
  ['state', 'anything', 'plus-circle'],
  ['status', 'NOT OKB', 'ios-checkmark-circle-outline'],
  ['status', 'never heard of', 'cross1'],
  ['status', '', undefined],
  ['status', 'N/A', undefined],
] as const)('as a %s "%s" is drawn as %s', (look, value, icon) => {
  expect(cellOf(column(look), value).icon).toBe(icon);
});

test('beside a fixed column signs follow from the values, but a text with a colour stays a text', () => {
  expect(plainCellOf(column('status'), 'NOT OKB')).toEqual({ text: 'NOT OKB' });
  expect(plainCellOf(column(), 'BARRED')).toEqual({ text: 'Yes' });
  expect(plainCellOf(column({ ground: () => 'blue' }), 'Warning')).toEqual({ text: 'Warning', ground: 'blue' });
});

test('the columns move in steps, and all the way where less than a second step would remain', () => {
  const limit = 300;
  const right = [0, 120].map((offset) => stepRight(offset, limit));
  expect([...right, stepLeft(300), stepLeft(180), stepRight(0, 200)]).toEqual([120, 300, 180, 0, 200]);
});
