import { getStore } from '../../../base/holders/storeHolder';
import { signedInPhone } from '../../../test/phone';
import { commonDataStateTypes } from '../../frame/session';
import { fetchUserModules } from '.';

const sandbox = await vi.hoisted(async () => (await import('../../../test/phone')).startOwnSandbox());
const { controls } = sandbox;

beforeEach(async () => {
  await controls.startAnew();
  await signedInPhone(sandbox, 'SUPPORT');
});

afterAll(() => sandbox.stop());

test("the user's modules follow the default one, each with the deployments of this phone's platform", async () => {
  const modules = await fetchUserModules();
  expect(modules?.map(({ name, deployments }) => [name, deployments?.map(({ OS }) => OS)])).toEqual([
    ['Default module', ['android']],
    ['Returns Europe', ['android']],
    ['Returns Americas', ['android']],
  ]);
});

test('a module manager that fails is no reason to think that the user has no modules', async () => {
  controls.refuseRequests('/userModules', 500, 'Out of order');
  await expect(fetchUserModules()).rejects.toMatchObject({
    ok: false,
    message: expect.stringContaining('Out of order'),
  });
});

test('offline there is no answer, and nobody is asked', async () => {
  getStore()?.dispatch(commonDataStateTypes.UPDATE_OFFLINE_MODE({ isOfflineMode: true }));
  expect(await fetchUserModules()).toBeUndefined();
  expect(controls.calls('/userModules')).toEqual([]);
});
