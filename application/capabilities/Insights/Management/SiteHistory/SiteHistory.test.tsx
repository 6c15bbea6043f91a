import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { signedInPhone } from '../../../../../test/phone';
import { buttonNamed, install, openScreen } from '../../../../../test/screen';
import { handedTo } from '../../../../../test/session';
import { InsightsCapability } from '..';
import { returnsExpression } from '../core/returnsExpression';
// The tests load this first, so that none of them has to wait for it.
import './SiteHistoryView';
import '../SiteIdSearch/SiteIdSearchView';

const sandbox = await vi.hoisted(async () => (await import('../../../../../test/phone')).startOwnSandbox());
afterAll(() => sandbox.stop());

beforeAll(async () => {
  await signedInPhone(sandbox, 'ENGINEER', install(InsightsCapability));
});

test.each([
  ['All', 'anything', 'x => true'],
  ['Less', '', 'x => true'],
  ['Greater', '07', 'x => x.TotalReturn >= 07'],
  ['Less', '2.5', 'x => x.TotalReturn <= 2.5'],
  ['Greater', '1 || true', undefined],
  ['Greater', '-1', undefined],
])('returns "%s" with the value "%s"', (option, value, expression) => {
  expect(returnsExpression(option, value)).toBe(expression);
});

test('a search needs a site or a number of returns, and finds nothing older than the time frame', async () => {
  const { navigation } = openScreen('ManagementHwReplacementHistory', { serviceUrl: '' });
  await screen.findByText('FJELLVIK MOBIL');
  await waitFor(() => expect(buttonNamed('Clear')).toBeEnabled());
  expect(buttonNamed('Search')).toBeDisabled();

  fireEvent.click(buttonNamed(/^Site ID$/));
  const { onSelectItemInSiteIdSearchAction: take } = handedTo('SiteIdSearch', navigation);
  const { getStore } = await import('../../../../../base/holders/storeHolder');
  act(() => void getStore()?.dispatch(take(['FJM_00004'])));
  const search = async () => {
    fireEvent.click(buttonNamed('Search'));
    await waitFor(() => expect(buttonNamed('Clear')).toBeEnabled());
  };
  await search();
  expect(screen.getByText('FJM_00004', { selector: 'div' })).toBeVisible();
  const dates = () => screen.queryAllByText(/^\d{4}\/\d\d\/\d\d$/).map(({ textContent }) => textContent ?? '');
  const all = dates();

  fireEvent.click(buttonNamed(/^Time frame, /));
  fireEvent.click(await screen.findByText('Last month'));
  await search();
  const monthAgo = new Date();
  monthAgo.setMonth(monthAgo.getMonth() - 1);
  const since = monthAgo.toISOString().slice(0, 10).replaceAll('-', '/');
  expect(dates()).toEqual(all.filter((date) => date >= since));

  fireEvent.click(buttonNamed('Clear'));
  fireEvent.click(buttonNamed(/^Returns, /));
  fireEvent.click(await screen.findByText('Greater or equal per Site'));
  expect(buttonNamed('Search')).toBeEnabled();
  fireEvent.change(screen.getByLabelText('Number of returns per site'), { target: { value: '1); drop(' } });
  expect(buttonNamed('Search')).toBeDisabled();
});

test('another report opens the history of its site at once', async () => {
  openScreen('ManagementHwReplacementHistory', {
    customer: 'TALBLICK FUNK',
    siteId: 'TBF_00007',
    customers: ['FJELLVIK MOBIL', 'TALBLICK FUNK'],
  });
  expect(await screen.findByText('TBF_00007', { selector: 'div' })).toBeVisible();
  expect(buttonNamed(/^Customer Name:/)).toHaveTextContent('TALBLICK FUNK');
});

test('sites chosen before stand first among the chosen, and places without a name can be chosen too', async () => {
  const take = vi.fn(() => ({ type: 'taken' }));
  const { navigation } = openScreen('SiteIdSearch', {
    customer: 'FJELLVIK MOBIL',
    siteIdsArray: ['FJM_00010', 'no such site', 'FJM_00004'],
    onSelectItemInSiteIdSearchAction: take,
  });
  await screen.findByText('FJM_00010');
  fireEvent.change(screen.getByLabelText('Type to search'), { target: { value: 'defined' } });
  fireEvent.click(screen.getByRole('checkbox'));
  fireEvent.click(buttonNamed('Select'));
  expect(take).toHaveBeenCalledWith(['FJM_00010', 'FJM_00004', 'Not defined']);
  expect(navigation.goBack).toHaveBeenCalledOnce();
});
