import { signedInPhone } from '../../../../test/phone';
import { markNotificationsAsDelivered } from './NotificationsManagerInteraction';
import { NotificationsManagerService as manager } from './NotificationsManagerService';

const sandbox = await vi.hoisted(async () => (await import('../../../../test/phone')).startOwnSandbox());
const { controls } = sandbox;

beforeEach(async () => {
  await controls.startAnew('unread notifications');
  await signedInPhone(sandbox);
});
afterAll(() => sandbox.stop());

test('the list comes page by page', async () => {
  const titles = async (...paging: number[]) =>
    (await manager.getNotifications(...paging)).payload?.notifications.map(({ title }) => title);

  expect(await titles()).toEqual(['Maintenance', 'New', 'Holiday hours']);
  expect(await titles(0, 1)).toEqual(['Maintenance']);
  expect(await titles(1, 1)).toEqual(['New']);
});

test('a failure says what the server said, or who is not signed in', async () => {
  controls.refuseRequests('/Notifications', 500, 'Broken');
  expect((await manager.getNotifications()).error).toMatchObject({ status: 500, message: 'Broken' });

  controls.refuseRequests('/Notifications/status', 400, 'No such notification');
  expect(await markNotificationsAsDelivered([{ id: 1 }])).toBe(false);

  controls.endGatewaySession();
  expect((await manager.getNotifications()).error).toMatchObject({
    status: 401,
    message: 'Log in required',
  });
});

test('without an id there is nothing to confirm', async () => {
  expect(await markNotificationsAsDelivered([{ title: 'Not from the server' }])).toBe(true);
  expect(controls.calls('/status')).toEqual([]);
});
