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
