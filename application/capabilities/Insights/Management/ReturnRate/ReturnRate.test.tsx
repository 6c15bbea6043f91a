import { fireEvent, screen, waitFor } from '@testing-library/react';
import { signedInPhone } from '../../../../../test/phone';
import { buttonNamed, install, openScreen } from '../../../../../test/screen';
import { InsightsCapability } from '..';
import { rateAxis } from '../core/Chart/series';
import type { ReturnRateRow } from '../core/reportRecords';
import { productsOf, returnRateText, shareOf } from './products';
// The tests load this first, so that none of them has to wait for it.
import './ReturnRateView';

const sandbox = await vi.hoisted(async () => (await import('../../../../../test/phone')).startOwnSandbox());
afterAll(() => sandbox.stop());

const month = (changes: Partial<ReturnRateRow>): ReturnRateRow => ({
  productNo: 'KRU 1',
  productName: 'Radio',
  level2Type: 'Radio',
  yearAndMonth: '202501',
  installedBase: 1000,
  totalReturn: 0,
  noInfoCount: 0,
  nffCount: 0,
  scrapCount: 0,
  ...changes,
});

test.each([
  ['2 of 1000 in a month', month({ totalReturn: 2 }), '2.40%', 0],
  ['nothing installed', month({ installedBase: 0, totalReturn: 2 }), '-', 0],
  ['a quarter of those known', month({ totalReturn: 20, noInfoCount: 4, scrapCount: 4 }), '24.00%', 0.25],
  ['little known', month({ totalReturn: 10, noInfoCount: 6, scrapCount: 4 }), '12.00%', 1],
  ['too little known', month({ totalReturn: 10, noInfoCount: 7, scrapCount: 3 }), '12.00%', undefined],
])('return rate and scrap rate: %s', (_case, returned, returnRate, scrapRate) => {
  expect(returnRateText(returned)).toBe(returnRate);
  expect(shareOf(returned.scrapCount, returned)).toBe(scrapRate);
});

test.each([
  [[12.25, undefined, 9.5], 20, '2'],
  [[10], 10, '1'],
  [[0.75], 1, '0.1'],
  [[0], 1, '0.1'],
])('the axis for rates of %j ends at %d', (rates, top, firstTick) => {
  expect(rateAxis(rates)).toMatchObject({ top, ticks: { 1: firstTick, length: 11 } });
});

test('the months of a product come together, the oldest first, under its newest name', () => {
  const rows = ['202503', '202502'].flatMap((yearAndMonth) =>
    ['KRU 2', '12'].map((productNo) => month({ productNo, yearAndMonth, productName: `Radio of ${yearAndMonth}` })),
  );
  const products = productsOf(rows).map(({ productNo, productName, events }) => [
    productNo,
    productName,
    events.map((row) => row.yearAndMonth),
  ]);
  expect(products).toEqual([
    ['12', 'Radio of 202503', ['202502', '202503']],
    ['KRU 2', 'Radio of 202503', ['202502', '202503']],
  ]);
});

test('a search needs no product, only a product group, and looks back as far as the user chooses', async () => {
  await signedInPhone(sandbox, 'CUSTOMER', install(InsightsCapability));
  openScreen('HWReturnRateInsightsReport');
  await screen.findByText('FJELLVIK MOBIL');
  await waitFor(() => expect(buttonNamed('Search')).toBeEnabled());

  fireEvent.click(buttonNamed(/^Time frame, /));
  fireEvent.click(await screen.findByText('Last month'));
  fireEvent.change(screen.getByLabelText('Product Name:'), { target: { value: 'fan tray r1' } });
  fireEvent.click(buttonNamed('Search'));
  await screen.findByText('Fan tray R1');
  const since = new Date();
  since.setMonth(since.getMonth() - 1);
  const oldest = since.toISOString().replace(/^(\d+)-(\d+).*/, '$2/$1');
  expect(screen.getAllByText(/^\d\d\/\d{4}$/)[0]).toHaveTextContent(oldest);

  fireEvent.click(buttonNamed(/^Product Group/));
  for (const group of screen.getAllByRole('checkbox')) fireEvent.click(group);
  fireEvent.click(buttonNamed('Cancel'));
  expect(buttonNamed('Search')).toBeDisabled();
});
