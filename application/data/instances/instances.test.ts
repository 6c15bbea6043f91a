import { getDeviceId } from '../../../base/utils/deviceInfo';
import { files } from '../../../device/files';
import { signedInPhone } from '../../../test/phone';
import { getDbDownloadLocation } from '../databases';
import { UserProfileService } from '../userProfile';
import { ModuleRegistry } from '.';

const sandbox = await vi.hoisted(async () => (await import('../../../test/phone')).startOwnSandbox());
const { controls } = sandbox;

const USER = 'SUPPORT';
const EUROPE = '5d0000000000000000000001';
const AMERICAS = '5d0000000000000000000002';

const { DEFAULT_APPLICATION_ID, registerModuleInstances } = ModuleRegistry;

async function haveDatabasesOf(...ids: string[]) {
  for (const id of [DEFAULT_APPLICATION_ID, EUROPE, AMERICAS]) {
    const path = getDbDownloadLocation(USER, id);
    if (ids.includes(id)) await files.write(path, 'a database');
    else if (await files.exists(path)) await files.remove(path);
  }
}

const registered = () => controls.profileOf(USER)?.devices[getDeviceId()]?.modules;

beforeEach(async () => {
  await controls.startAnew();
  await signedInPhone(sandbox, USER);
  await UserProfileService.createUserProfileAsync(USER, 'Support', 'support@example.com');
  await UserProfileService.addDeviceAsync(USER, 'pin-hash');
  await ModuleRegistry.removeStoredApplications();
  await ModuleRegistry.saveApplications((await ModuleRegistry.fetchUserModules()) ?? []);
});

afterAll(() => sandbox.stop());

test('the server knows exactly the modules that have a database here', async () => {
  await haveDatabasesOf(DEFAULT_APPLICATION_ID, EUROPE);
  await registerModuleInstances(USER);
  expect(registered()).toEqual([{ module: { id: EUROPE }, initRequired: false }]);

  await haveDatabasesOf(DEFAULT_APPLICATION_ID, AMERICAS);
  await registerModuleInstances(USER);
  expect(registered()).toEqual([{ module: { id: AMERICAS }, initRequired: false }]);

  controls.requireNewDatabases(USER, getDeviceId(), AMERICAS);
  await registerModuleInstances(USER, [EUROPE]);
  expect(registered()).toMatchObject([{ initRequired: true }]);
  await registerModuleInstances(USER, [AMERICAS]);
  expect(registered()).toMatchObject([{ initRequired: false }]);
});

test('a refused registration is no success, unless there was nothing to register', async () => {
  await UserProfileService.removeDeviceAsync();
  await haveDatabasesOf(DEFAULT_APPLICATION_ID);
  await registerModuleInstances(USER);
  await haveDatabasesOf(EUROPE);
  await expect(registerModuleInstances(USER)).rejects.toThrow('This device is not registered');
});

test('an instance that names no module does not keep the others from being removed', async () => {
  await haveDatabasesOf(EUROPE, AMERICAS);
  await registerModuleInstances(USER);
  await haveDatabasesOf();
  const send = fetch;
  vi.stubGlobal('fetch', async (url: string, init: RequestInit) => {
    const answer = await send(url, init);
    if (init.method !== 'GET') return answer;
    const list = JSON.stringify([{ initRequired: true }, ...(await answer.json())]);
    return Object.defineProperty(new Response(list, answer), 'url', { value: url });
  });
  await registerModuleInstances(USER);
  expect(registered()).toEqual([]);
});
