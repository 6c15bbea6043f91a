import { fireEvent, screen, waitFor } from '@testing-library/react';
import { vantorToast } from '../../../../base/utils/vantorToast';
import { signedInPhone } from '../../../../test/phone';
import { install, openScreen } from '../../../../test/screen';
import { SiteAnalyticsCapability } from '..';

const sandbox = await vi.hoisted(async () => (await import('../../../../test/phone')).startOwnSandbox());
const { controls } = sandbox;
afterAll(() => sandbox.stop());

const spyOnToasts = () => vi.spyOn(vantorToast, 'showCustomToast');
let toast: ReturnType<typeof spyOnToasts>;
/** By its text: to look for roles in a long list takes seconds. */
const refresh = () => screen.getByText('Refresh').closest('button') as HTMLButtonElement;
const open = async (params = {}) => {
  await signedInPhone(sandbox, 'ENGINEER', install(SiteAnalyticsCapability));
  return openScreen('JobStatus', params);
};

beforeEach(async () => {
  await controls.startAnew();
  toast = spyOnToasts();
});

test('what the user looks for stays found when the jobs are loaded again', async () => {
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

test.each([
  ['the service is out of order', () => controls.refuseRequests('/statuses', 503, 'Closed'), /DataWarehouse/],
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
