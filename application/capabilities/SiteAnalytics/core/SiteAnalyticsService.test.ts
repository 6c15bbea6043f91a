import { signedInPhone } from '../../../../test/phone';
import { SiteAnalyticsService as service } from './SiteAnalyticsService';

const sandbox = await vi.hoisted(async () => (await import('../../../../test/phone')).startOwnSandbox());
afterAll(() => sandbox.stop());

test('a test from a comparison names its node in another field than one from a node or a job', async () => {
  await signedInPhone(sandbox);
  const send = vi.spyOn(globalThis, 'fetch');
  const bodyOf = async (order: Promise<unknown>) => {
    await order;
    return JSON.parse(String(send.mock.lastCall?.[1]?.body));
  };
  const rest = { typeOfCollection: 'CPRI', sourceId: '4101' };
  expect(await bodyOf(service.createJobDetailsAsync('N', 'CPRI', '4101'))).toEqual({ eNodeB: 'N', ...rest });
  expect(await bodyOf(service.reSubmitJobAsync('N', 'CPRI', '4101'))).toEqual({ enodeB: 'N', ...rest });
});

test('the first version of an address does not name it', async () => {
  await signedInPhone(sandbox);
  await service.fetchUserCustomers(1);
  await service.fetchUserCustomers();
  const paths = sandbox.controls.calls('/enodeb/sources').map(({ path }) => path.split('/api/')[1]);
  expect(paths).toEqual(['enodeb/sources', 'v2/enodeb/sources']);
});
