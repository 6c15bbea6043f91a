import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { setNavigation } from '../../../../base/holders/NavigationHolder';
import { getStore } from '../../../../base/holders/storeHolder';
import type { AppStore } from '../../../../base/store';
import { vantorToast } from '../../../../base/utils/vantorToast';
import { openSession, signedInPhone } from '../../../../test/phone';
import { buttonNamed, install, openScreen } from '../../../../test/screen';
import { commonDataStateActions } from '../../../frame/session';
import { SiteAnalyticsCapability } from '..';
import { SiteAnalyticsService } from '../core/SiteAnalyticsService';

const sandbox = await vi.hoisted(async () => (await import('../../../../test/phone')).startOwnSandbox());
const { controls } = sandbox;
afterAll(() => sandbox.stop());

const spyOnToasts = () => vi.spyOn(vantorToast, 'showCustomToast');
let toast: ReturnType<typeof spyOnToasts>;
/** Finds the button by its text: looking for roles in a long list takes seconds. */
const refresh = () => screen.getByText('Refresh').closest('button') as HTMLButtonElement;
const open = async (params = {}) => {
  await signedInPhone(sandbox, 'ENGINEER', install(SiteAnalyticsCapability));
  return openScreen('JobStatus', params);
};

beforeEach(async () => {
  await controls.startAnew();
  toast = spyOnToasts();
});

test('a search still applies when the jobs are loaded again', async () => {
  const { navigation } = await open();
  await screen.findByText('50 out of 50 items found');
  expect(toast).toHaveBeenCalledOnce();
  fireEvent.change(screen.getByLabelText('Type to search'), { target: { value: 'qUICK' } });
  const found = (await screen.findByText(/^(?!50)\d+ out of 50/)).textContent;
  fireEvent.click(refresh());
  await waitFor(() => expect(refresh()).toBeEnabled());
  expect(screen.getByText(`${found}`)).toBeVisible();
  expect(toast).toHaveBeenCalledOnce();

  fireEvent.click(screen.getAllByText('Quick Node Check')[0] as HTMLElement);
  const item = expect.objectContaining({ typeOfCollection: 'Quick Node Check' });
  expect(navigation.navigate).toHaveBeenCalledWith('JobDetails', { item });
});

test('the notice about blocked customers goes with its screen', async () => {
  const takeBack = vi.fn();
  toast.mockReturnValue(takeBack);
  const { close } = await open();
  await screen.findByText('50 out of 50 items found');
  expect(toast).toHaveBeenCalledOnce();
  expect(takeBack).not.toHaveBeenCalled();
  close();
  expect(takeBack).toHaveBeenCalledOnce();
});

test('a test ordered on one screen is in the open list, and bars the next one on the others', async () => {
  await open({ showToast: false });
  const { payload: item } = await SiteAnalyticsService.createJobDetailsAsync('FJM0007_CATHEDRAL', 'CPRI', '4101');
  controls.finishJobs();
  await screen.findByText('50 out of 50 items found');
  fireEvent.change(screen.getByLabelText('Type to search'), { target: { value: '700001' } });
  await screen.findByText('0 out of 50 items found');
  openScreen('ENodeBDetails', { item: { enodeB: 'FJM0007_CATHEDRAL' }, customerId: '4101' });
  await waitFor(() => expect(buttonNamed('Submit Re-Test')).toBeEnabled());

  openScreen('JobDetails', { item });
  await screen.findByText('Type of collection');
  const [inNode, inJob] = screen.getAllByText('Submit Re-Test').map((text) => text.closest('button'));
  await waitFor(() => expect(inJob).toBeEnabled());
  fireEvent.click(inJob as HTMLElement);
  await waitFor(() => expect(inNode).toBeDisabled());
  expect(inJob).toBeDisabled();
  expect(await screen.findByText('1 out of 50 items found')).toBeVisible();
});

test.each([
  [
    'the service is out of order',
    () => controls.refuseRequests('/statuses', 503, 'Closed'),
    /^Data warehouse is currently unavailable/,
  ],
  ['the user has no customer', () => controls.setAnalyticsCustomers('ENGINEER'), /^No customers assigned/],
])('when %s the screen says so, and another try can help', async (_, happen, text) => {
  happen();
  await open({ showToast: false });
  expect(await screen.findByText(text)).toBeVisible();
  controls.setAnalyticsCustomers('ENGINEER', ['4101']);
  await waitFor(() => expect(refresh()).toBeEnabled());
  fireEvent.click(refresh());
  expect(await screen.findByText(/out of [1-9]\d* items found/)).toBeVisible();
  expect(toast).not.toHaveBeenCalled();
});

test('whoever declines to sign in reads why there is no list, and finds it after a later sign-in', async () => {
  await signedInPhone(sandbox, 'ENGINEER', install(SiteAnalyticsCapability));
  controls.endGatewaySession();
  const { navigation } = openScreen('JobStatus');
  setNavigation(navigation);
  fireEvent.click(await screen.findByText('No'));
  expect(await screen.findByText('Log in required')).toBeVisible();
  await act(async () => {
    const store = getStore() as AppStore;
    await openSession(sandbox, store);
    store.dispatch(commonDataStateActions.setUserLoggedOnline(true));
  });
  expect(await screen.findByText('50 out of 50 items found')).toBeVisible();
});

test('a list that was missing without network comes with it, once the session is known to go on', async () => {
  const store = await signedInPhone(sandbox, 'ENGINEER', install(SiteAnalyticsCapability));
  await store.dispatch(commonDataStateActions.updateOfflineMode(true));
  openScreen('JobStatus');
  expect(await screen.findByText('Network connection error.')).toBeVisible();
  const ask = vi.spyOn(SiteAnalyticsService, 'fetchJobsAsync');
  await act(() => store.dispatch(commonDataStateActions.updateOfflineMode(false)));
  expect(ask).not.toHaveBeenCalled();
  act(() => void store.dispatch(commonDataStateActions.setUserLoggedOnline(true)));
  expect(await screen.findByText('50 out of 50 items found')).toBeVisible();
});

test('a renewed token loads nothing again: a service that refuses each of them would be asked without end', async () => {
  const store = await signedInPhone(sandbox, 'ENGINEER', install(SiteAnalyticsCapability));
  store.dispatch(commonDataStateActions.setUserLoggedOnline(true));
  controls.refuseRequests('/siteanalytics/', 401, 'Not for you', 2);
  openScreen('JobStatus');
  expect(await screen.findByText(/^Data warehouse is currently unavailable/)).toBeVisible();
  const ask = vi.spyOn(SiteAnalyticsService, 'fetchJobsAsync');
  await act(() => store.dispatch(commonDataStateActions.setAuthToken('renewed')));
  expect(ask).not.toHaveBeenCalled();
});
