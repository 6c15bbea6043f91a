import { signedInPhone } from '../../../../../test/phone';
import { CustomDataResolvers } from '../../../../support/feedback/CustomDataResolvers';
import { registerCustomerResolver } from './resolver';

const sandbox = await vi.hoisted(async () => (await import('../../../../../test/phone')).startOwnSandbox());
afterAll(() => sandbox.stop());

test('feedback can name every customer of the user, and none while the service is out of order', async () => {
  await signedInPhone(sandbox);
  registerCustomerResolver();
  const names = async () => (await CustomDataResolvers.executeResolversAsync()).map((item) => item.getLabel());
  expect(await names()).toEqual(['Fjellvik Mobil', 'Talblick Funk', 'Prairie Ridge Wireless']);
  sandbox.controls.refuseRequests('/enodeb/sources', 500, 'Out of order');
  expect(await names()).toEqual([]);
});
