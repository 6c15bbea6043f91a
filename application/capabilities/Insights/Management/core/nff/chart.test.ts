import { buildNffChart } from './chart';

const areaOf = (...values: number[]) => ({
  name: 'North',
  items: values.map((value, place) => ({ name: `action ${place}`, value })),
});

test.each([
  ['hundreds', [1000, 234], 250, [0, 250, 500, 750, 1000]],
  ['few returns', [40], 7, [0, 7, 14, 21, 28, 35]],
  ['no returns', [0], 0, [0, 0, 0, 0, 0, 0]],
])('the scale of %s', (_case, values, step, marks) => {
  const { yAxis } = buildNffChart([areaOf(...values)]);
  expect(yAxis.scaleAreaSize).toBe(step);
  expect(yAxis.items.map(({ value }) => value)).toEqual(marks);
});

test('each area has its own counts, also beside areas that tell less', () => {
  const { xAxis, series, maxTotalValue } = buildNffChart([{ name: '', items: [] }, areaOf(5, 3), areaOf(4)]);
  expect(xAxis.items.map(({ name }) => name)).toEqual(['NULL', 'North', 'North']);
  expect(series.items.map(({ values }) => values.map(({ value }) => value))).toEqual([
    [0, 5, 4],
    [0, 3, 0],
  ]);
  expect(maxTotalValue).toBe(8);
});
