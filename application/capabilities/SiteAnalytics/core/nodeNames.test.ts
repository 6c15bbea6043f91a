import { decodeNodeNames, encodeNodeName, splitNodeName } from './nodeNames';

const REFRESH = 'Refresh node list';

test.each([
  ['NODE|OSS', 'NODE (OSS)'],
  ['FJM/12 "Dom (old)" #3|Vexor', 'FJM/12 "Dom (old)" #3 (Vexor)'],
])('the server keeps %s for %s', (stored, shown) => {
  expect(decodeNodeNames([stored], REFRESH)).toEqual([shown]);
  expect(encodeNodeName(shown, REFRESH.toUpperCase())).toBe(stored);
  expect(encodeNodeName(shown, 'CPRI')).toBe(shown);
  expect(splitNodeName(shown)).toEqual({ node: stored.split('|')[0], source: stored.split('|')[1] });
  expect(splitNodeName(stored)).toBeUndefined();
});
