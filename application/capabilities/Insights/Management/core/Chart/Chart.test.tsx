import { render, screen } from '@testing-library/react';
import { Chart } from '.';
import { trendOf } from './series';

test.each([
  ['rising', [1, 2, 3], [0, 1, 2, 3]],
  ['around a gap', [4, undefined, 2], [0, 4, 2, 2]],
  ['scattered', [0, 3, 0], [0, 1, 2, 1]],
  ['so steep that it would begin below the chart', [0, 0, 0, 3], [0.667, 0, 3, 2.1]],
  ['so steep that it would end above the chart', [0, 5, 5, 5], [0, 1.5, 2.333, 5]],
  ['of one month', [5], undefined],
])('the trend %s', (_case, values, expected) => {
  const ends = trendOf(values, 5)?.flatMap(({ month, value }) => [month, value]);
  expect(ends?.map((number) => Math.round(number * 1000) / 1000)).toEqual(expected);
});

test('bars are as high as their counts, and a line breaks where a month has no value', () => {
  render(
    <Chart
      theme="Dark"
      width={300}
      height={300}
      description="Returns"
      labels={['01-25', '02-25', '03-25', '04-25']}
      bars={[{ color: 'red', values: [10, 5, 0, 1] }]}
      lines={[{ color: 'blue', values: [1, 2, undefined, 4] }]}
    />,
  );
  const chart = screen.getByRole('img', { name: 'Returns' });
  const heights = [...chart.querySelectorAll('rect')].map((bar) => Number(bar.getAttribute('height')));
  expect(heights).toEqual([heights[0], (heights[0] ?? 0) / 2, 0, (heights[0] ?? 0) / 10]);
  expect(chart.querySelector('path')?.getAttribute('d')?.match(/M/g)).toHaveLength(2);
});
