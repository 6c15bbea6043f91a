import { fireEvent, screen, waitFor } from '@testing-library/react';
import { signedInPhone } from '../../../../test/phone';
import { install, openScreen } from '../../../../test/screen';
import { UserProfileService } from '../../../data/userProfile';
import { SiteAnalyticsCapability } from '..';

const sandbox = await vi.hoisted(async () => (await import('../../../../test/phone')).startOwnSandbox());
const { controls } = sandbox;
afterAll(() => sandbox.stop());

const phoneOf = (signum: string) => signedInPhone(sandbox, signum, install(SiteAnalyticsCapability));
const nodes = () => screen.queryAllByText(/^(FJM|TBF)\d+_/).map((element) => element.textContent);

beforeEach(() => controls.startAnew());

test('a search begins with the node of the last order, once', async () => {
  await phoneOf('ENGINEER');
  await UserProfileService.setLastSubmittedNodes(
    '4102',
    ['gone', 'TBF1004_HARBOUR', 'TBF1001_WATER_TOWER'],
    'engineer',
  );
  const { navigation, leave, comeBack } = openScreen('FindENodeB');
  const customer = { customerId: '4102', customerName: 'Talblick Funk' };
  const item = { enodeB: 'TBF1001_WATER_TOWER' };
  await waitFor(() => expect(navigation.navigate).toHaveBeenCalledWith('ENodeBDetails', { item, ...customer }));

  await leave();
  await comeBack();
  expect(await screen.findByText('60 out of 60 items found')).toBeVisible();
  expect(navigation.navigate).toHaveBeenCalledOnce();
});

test('the nodes of another customer take the place of the first ones, and lead to the list of audits to compare', async () => {
  await phoneOf('ENGINEER');
  const { navigation } = openScreen('FindENodeBForCompare');
  await screen.findByText('120 out of 120 items found');
  fireEvent.click(screen.getByLabelText(/^Choose customer/));
  fireEvent.click(await screen.findByText('Talblick Funk'));
  await screen.findByText('60 out of 60 items found');
  const [eNodeB = ''] = nodes();
  fireEvent.click(screen.getByText(`${eNodeB}`));
  const params = { sourceId: '4102', eNodeB, customerName: 'Talblick Funk' };
  expect(navigation.navigate).toHaveBeenCalledWith('JobsComparationList', params);
});

test('whoever has one customer sees its nodes, also when nobody knows the last order', async () => {
  controls.refuseRequests('/lastSubmittedNodes', 500, 'Out of order');
  await phoneOf('SUPPORT');
  openScreen('FindENodeB');
  expect(await screen.findByText('60 out of 60 items found')).toBeVisible();
  expect(screen.queryByLabelText(/^Choose customer/)).toBeNull();
});

test('the chosen customer stays when its nodes come at the second try only', async () => {
  await phoneOf('ENGINEER');
  await UserProfileService.setLastSubmittedNodes('4101', ['FJM0007_CATHEDRAL'], 'engineer');
  const { navigation } = openScreen('FindENodeB');
  await waitFor(() => expect(navigation.navigate).toHaveBeenCalledOnce());
  await screen.findByText('120 out of 120 items found');
  controls.refuseRequests('/enodes/sourceid', 500, 'Out of order');
  fireEvent.click(screen.getByLabelText(/^Choose customer/));
  fireEvent.click(await screen.findByText('Talblick Funk'));
  fireEvent.click(await screen.findByText('Refresh'));
  expect(await screen.findByText('60 out of 60 items found')).toBeVisible();
  expect(navigation.navigate).toHaveBeenCalledOnce();
});

test('whoever gets no nodes of one customer can look at those of another', async () => {
  await phoneOf('ENGINEER');
  openScreen('FindENodeB');
  await screen.findByText('120 out of 120 items found');
  controls.refuseRequests('/enodes/sourceid', 500, 'Out of order');
  fireEvent.click(screen.getByLabelText(/^Choose customer/));
  fireEvent.click(await screen.findByText('Talblick Funk'));
  await screen.findByText('Refresh');
  fireEvent.click(screen.getByLabelText(/^Choose customer/));
  fireEvent.click(await screen.findByText('Fjellvik Mobil'));
  expect(await screen.findByText('120 out of 120 items found')).toBeVisible();
});

test('a service that is out of order is asked again at the press of a button', async () => {
  controls.refuseRequests('/enodes/sourceid', 500, 'Out of order');
  await phoneOf('ENGINEER');
  openScreen('FindENodeB');
  fireEvent.click(await screen.findByText('Refresh'));
  expect(await screen.findByText('120 out of 120 items found')).toBeVisible();
});
