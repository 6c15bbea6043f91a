import { findRecords } from './findRecords';

const OSLO = { name: 'Oslo Harbour', note: 'hidden' };
const OHARE = { name: "O'Hare", note: 'hidden' };
const BERGEN = { name: 'Bergen (old)', note: 'hidden' };

test.each([
  ['harbour ', [OSLO]],
  [' BERGEN', [BERGEN]],
  ['(', [BERGEN]],
  [' ', [OSLO, BERGEN, OHARE]],
  ['o’hare', [OHARE]],
  ['hidden', []],
])('a search for "%s" finds the records that show it', (text, found) => {
  expect(findRecords([OSLO, BERGEN, OHARE], { name: 'Name' }, text)).toEqual(found);
});

test('a column that the records lack finds nothing, and the compiler names it', () => {
  // @ts-expect-error: these records have no town.
  expect(findRecords([OSLO, BERGEN], { name: 'Name', town: 'Town' }, 'undefined')).toEqual([]);
});
