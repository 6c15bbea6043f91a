import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { sliceOf } from '../../../../base/store';
import { vantorToast } from '../../../../base/utils/vantorToast';
import { signedInPhone } from '../../../../test/phone';
import { install, openScreen, pressUntil } from '../../../../test/screen';
import { commonDataStateActions } from '../../../frame/session';
import { SiteAnalyticsCapability } from '..';
import { addCustomerFavoriteNodesCollection, fetchCustomerFavoriteNodes } from '../core/favourites/actions';
import { favouritesSlice } from '../core/favourites/slice';

const sandbox = await vi.hoisted(async () => (await import('../../../../test/phone')).startOwnSandbox());
afterAll(() => sandbox.stop());

const names = () => screen.queryAllByText(/^TBF\d+_/).map((element) => element.textContent ?? '');

async function openPicker(report: string) {
  await sandbox.controls.startAnew();
  const store = await signedInPhone(sandbox, 'ENGINEER', install(SiteAnalyticsCapability));
  // The form below the picker does the same.
  const loadFavourites = () => act(() => store.dispatch(fetchCustomerFavoriteNodes('4102', report)));
  await loadFavourites();
  const onSelect = vi.fn();
  const opened = openScreen('eNodesSearch', {
    customer: { id: '4102', name: 'Talblick Funk' },
    report,
    onSelect,
  });
  await screen.findByText('60 out of 60 items found');
  return {
    ...opened,
    store,
    onSelect,
    loadFavourites,
    favourites: () => sliceOf(store.getState(), favouritesSlice).customer,
  };
}

test('no more nodes than the server allows go back to the form, in the order in which they were chosen', async () => {
  const toast = vi.spyOn(vantorToast, 'showCustomToast');
  const { navigation, onSelect } = await openPicker('CPRI');
  const [first = '', second = '', third = '', fourth = ''] = names();
  for (const name of [second, first, third, fourth]) fireEvent.click(screen.getByText(name));
  fireEvent.click(screen.getByText('Select'));
  expect(toast.mock.lastCall?.[0].text).toBe('Sorry, you cannot select more than 3 nodes');
  expect(onSelect).not.toHaveBeenCalled();

  fireEvent.click(screen.getByText(first));
  await pressUntil(
    () => fireEvent.click(screen.getByText('Select')),
    () => expect(onSelect).toHaveBeenCalledWith([second, third, fourth]),
  );
  expect(navigation.goBack).toHaveBeenCalledOnce();
});

test('a press on a star asks, and moves the node to the top of the list, even if the list closes meanwhile', async () => {
  const { close, favourites } = await openPicker('Quick Node Check');
  const chosen = names()[4] ?? '';
  fireEvent.click(screen.getByLabelText(`Favorite List: ${chosen}`));
  fireEvent.click(await screen.findByText('Yes'));
  await waitFor(() => expect(names()[0]).toBe(chosen));

  fireEvent.click(screen.getByLabelText(`Favorite List: ${chosen}`));
  fireEvent.click(await screen.findByText('Yes'));
  close();
  await waitFor(() => expect(favourites()).toMatchObject({ loading: false, favoriteNodes: [] }));
});

test.each([
  [false, 'Your favorites were not changed. Please try again later.'],
  [true, 'Your favorites were not changed. Network connection error.'],
])('a star that stays as it was says so; offline: %s', async (isOffline, text) => {
  const toast = vi.spyOn(vantorToast, 'showLongToast');
  const { store } = await openPicker('Quick Node Check');
  await store.dispatch(commonDataStateActions.updateOfflineMode(isOffline));
  sandbox.controls.refuseRequests('/favoriteNodes', 503, 'Closed', 1, 'PUT');
  fireEvent.click(screen.getByLabelText(`Favorite List: ${names()[4]}`));
  fireEvent.click(await screen.findByText('Yes'));
  await waitFor(() => expect(toast.mock.calls).toEqual([[text]]));
});

test('whoever has signed out reads no more of a star that stays as it was', async () => {
  const toast = vi.spyOn(vantorToast, 'showLongToast');
  const { store } = await openPicker('Quick Node Check');
  sandbox.controls.refuseRequests('/favoriteNodes', 503, 'Closed', 1, 'PUT');
  await act(async () => {
    const change = store.dispatch(addCustomerFavoriteNodesCollection('4101', 'Quick Node Check', ['FJM0007']));
    store.dispatch(commonDataStateActions.resetAfterLogout());
    await change;
  });
  expect(toast).not.toHaveBeenCalled();
});

test('if the favourites cannot be loaded the user reads so, and can still choose', async () => {
  const { onSelect, loadFavourites } = await openPicker('Refresh node list');
  sandbox.controls.refuseRequests('/favoriteNodes', 500, 'Out of order');
  await loadFavourites();
  expect(await screen.findByRole('alert')).toBeVisible();
  const [first = ''] = names();
  fireEvent.click(screen.getByText(first));
  expect(onSelect).toHaveBeenCalledWith([first]);
});

test('a star that is pressed while the favourites are unknown is one of them, not the only one', async () => {
  const { favourites, loadFavourites } = await openPicker('CPRI');
  const [first = '', second = '', third = ''] = names();
  const star = async (node: string) => {
    fireEvent.click(screen.getByLabelText(`Favorite List: ${node}`));
    fireEvent.click(await screen.findByText('Yes'));
    await waitFor(() => expect(favourites().loading).toBe(true));
    await waitFor(() => expect(favourites().loading).toBe(false));
  };
  await star(first);
  sandbox.controls.refuseRequests('/favoriteNodes', 500, 'Out of order', 2, 'GET');
  await loadFavourites();
  await star(second);
  expect(screen.getByRole('alert')).toBeVisible();
  await star(third);
  expect(screen.queryByRole('alert')).toBeNull();
  expect(favourites().favoriteNodes).toEqual([first, second, third].sort());
});

test('one node is taken at once where only one can be ordered', async () => {
  const { onSelect } = await openPicker('Refresh node list');
  const [first = ''] = names();
  expect(first).toMatch(/ \(Vexor\)$/);
  fireEvent.click(screen.getByText(first));
  expect(onSelect).toHaveBeenCalledWith([first]);
});
