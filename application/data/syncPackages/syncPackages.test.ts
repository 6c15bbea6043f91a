import { getStore } from '../../../base/holders/storeHolder';
import { getDeviceId } from '../../../base/utils/deviceInfo';
import { failStorage } from '../../../device/disk/testing/storage';
import { signedInPhone } from '../../../test/phone';
import { EUROPE, MODULE, PIN, USER } from '../../../test/queue';
import { checkConnectionStatus } from '../../frame/connectivity';
import { commonDataStateActions } from '../../frame/session';
import { DataAccess } from '../access';
import { checkDbExist, setActiveDb } from '../databases';
import { databaseApi } from '../download';
import { DatabaseSyncDataSynchronizer } from '.';
import { executeSyncPackages } from './executeSyncPackages';

const sandbox = await vi.hoisted(async () => (await import('../../../test/phone')).startOwnSandbox());
const { controls } = sandbox;
afterAll(() => sandbox.stop());

const add = (id: string) => `INSERT INTO request (request_id, req_status) VALUES ('${id}', 'TEST')`;
const added = async () =>
  (
    await DataAccess.sql.fetchDataFromLocalStorage(
      "SELECT request_id FROM request WHERE req_status = 'TEST' ORDER BY rowid",
    )
  ).map(({ request_id }) => request_id);

const fetchNow = async () => {
  const packages = await DatabaseSyncDataSynchronizer.fetchSyncDataForDevice(getDeviceId(), USER, PIN);
  return Array.isArray(packages) ? packages.length : packages;
};
/** Ends the pause before the next pass at once, so that it does not reach into the next test. */
const skipPauses = () => {
  const wait = globalThis.setTimeout;
  vi.spyOn(globalThis, 'setTimeout').mockImplementation(((work: () => void, time?: number, ...more: []) =>
    wait(work, time === 1000 ? 0 : time, ...more)) as typeof setTimeout);
};
const sequenceEnded = () => vi.waitFor(async () => expect(await fetchNow()).toBe(0));

beforeEach(async () => {
  await controls.startAnew();
  await signedInPhone(sandbox, USER);
  for (const moduleId of [MODULE, EUROPE]) {
    await databaseApi.requestDbInit(USER, moduleId, PIN);
    await databaseApi.downloadDb(USER, moduleId);
  }
  await setActiveDb(USER, PIN, MODULE);
  skipPauses();
});

test('changes arrive in order, in their own database, and a bad one stops nothing else', async () => {
  await controls.changeData(USER, [add('1')]);
  await controls.sendPackage(USER, [add('lost'), 'nonsense']);
  await controls.changeData(USER, [add('2'), "UPDATE request SET request_id = '3' WHERE request_id = '1'"]);
  await controls.changeData(USER, [add('europe')], EUROPE);
  expect(await fetchNow()).toBe(4);
  await sequenceEnded();
  expect(await added()).toEqual(['3', '2']);
  await setActiveDb(USER, PIN, EUROPE);
  expect(await added()).toEqual(['europe']);
  expect(await controls.failedPackages(USER)).toMatchObject([{ message: expect.stringContaining('nonsense') }]);
});

test('a change whose confirmation got lost comes again and takes effect once', async () => {
  await controls.changeData(USER, [add('1')]);
  controls.dropRequests('/aqs-api/api/atomicquery', 2);
  expect(await fetchNow()).toBe(1);
  await sequenceEnded();
  expect(await added()).toEqual(['1']);
});

test('a package for a database that is not there fails, makes no file, and the others run', async () => {
  await databaseApi.deleteDbIfExist(USER, EUROPE);
  await controls.changeData(USER, [add('europe')], EUROPE);
  await controls.changeData(USER, [add('1')]);
  await fetchNow();
  await sequenceEnded();
  expect(await added()).toEqual(['1']);
  expect(await controls.failedPackages(USER, EUROPE)).toHaveLength(1);
  expect(await checkDbExist(USER, EUROPE)).toBe(false);
});

test('what changes while a new file is on its way shows at once, and still stands in that file', async () => {
  await databaseApi.requestDbInit(USER, MODULE, PIN);
  await controls.changeData(USER, [add('1')]);
  const passes = vi.spyOn(DatabaseSyncDataSynchronizer.PackageProcessor.prototype, 'process');
  const processor = new DatabaseSyncDataSynchronizer.PackageProcessor();
  DatabaseSyncDataSynchronizer.registerPackageProcessor(processor);
  expect(await fetchNow()).toBe(1);
  expect(await added()).toEqual(['1']);
  await new Promise((resolve) => setTimeout(resolve, 200));
  expect(passes).toHaveBeenCalledOnce();
  DatabaseSyncDataSynchronizer.removePackageProcessor(processor);

  expect(await fetchNow()).toBe(1);
  await databaseApi.downloadDb(USER, MODULE);
  // Nobody asks for the packages: the app fetches them after the new file.
  await vi.waitFor(async () => expect(await added()).toEqual(['1']), 3000);
  await sequenceEnded();
  expect(await added()).toEqual(['1']);
});

test('a package that comes while its database is downloaded and replaced is neither lost nor doubled', async () => {
  await databaseApi.requestDbInit(USER, MODULE, PIN);
  await controls.changeData(USER, [add('1')]);
  controls.delayAnswers('/aqs-api/', 100);
  controls.delayAnswers('/database/download/', 100);
  const fetching = fetchNow();
  const downloading = databaseApi.downloadDb(USER, MODULE);
  expect(await fetching).toBe(1);
  await downloading;
  await vi.waitFor(async () => expect(await fetchNow()).toBe(0), 3000);
  expect(await added()).toEqual(['1']);
});

test.each([
  ['has no space', undefined],
  ['cannot be written just then', 'UnknownError'],
])('a package that finds a storage that %s comes again, and those behind it wait', async (_, reason) => {
  const { vantorHeaderNotification } = (await import('../../frame/notifications')).notificationServices;
  const warned = vi.spyOn(vantorHeaderNotification, 'showWarn');
  await controls.changeData(USER, [add('1')]);
  await controls.changeData(USER, ["UPDATE request SET request_id = '2' WHERE request_id = '1'"]);
  await controls.changeData(USER, [add('europe')], EUROPE);
  failStorage(reason);
  expect(await fetchNow()).toBe(3);
  expect(warned).toHaveBeenCalledWith('Synchronization failed: incoming', 3000);
  expect(await added()).toEqual([]);
  // Nobody asks for the packages: the app fetches them once it is online again.
  await getStore()?.dispatch(checkConnectionStatus());
  getStore()?.dispatch(commonDataStateActions.setUserLoggedOnline(true));
  await vi.waitFor(async () => expect(await added()).toEqual(['2']));
  await sequenceEnded();
  expect(await controls.failedPackages(USER)).toEqual([]);
});

test("another user's package is refused, the own one runs with the user id in any case", async () => {
  const each = (id: string, signum?: string) => ({
    id,
    signum,
    moduleInstanceId: `phone_${MODULE}`,
    queryPackages: [add(id)],
  });
  const outside = { ...each('outside'), moduleInstanceId: 'phone_../../documents/documents' };
  const packages = [each('other', 'CUSTOMER'), each('own', 'engineer'), outside, each('nobody')];
  expect(await executeSyncPackages(packages, USER, PIN)).toMatchObject({
    success: ['own', 'nobody'],
    failure: [
      { id: 'other', failMessage: 'Incorrect signum' },
      { id: 'outside', failMessage: expect.stringContaining('Not an id') },
    ],
  });
  expect(await added()).toEqual(['own', 'nobody']);
});

test('one trigger fetches at most eleven times, and not while a database is downloaded', async () => {
  const { vantorHeaderNotification } = (await import('../../frame/notifications')).notificationServices;
  const completed = vi.spyOn(vantorHeaderNotification, 'showSuccess');
  const endings = () => completed.mock.calls.filter(([, time]) => time === 3000).length;
  let passes = 0;
  const processor = new DatabaseSyncDataSynchronizer.PackageProcessor();
  // Another package is there each time.
  processor.process = () => {
    passes += 1;
    void controls.sendPackage(USER, ['SELECT 1']);
  };
  DatabaseSyncDataSynchronizer.registerPackageProcessor(processor);
  await controls.sendPackage(USER, ['SELECT 1']);
  await fetchNow();
  await vi.waitFor(() => expect(endings()).toBe(1), 10_000);
  expect(passes).toBe(11);

  const isBarred = vi.spyOn(await import('../download/downloadDb'), 'isDownloadInProgress');
  processor.syncFinish = vi.fn();
  await fetchNow();
  isBarred.mockReturnValue(true);
  await vi.waitFor(() => expect(endings()).toBe(2));
  expect(processor.syncFinish).toHaveBeenCalledOnce();
  expect(await fetchNow()).toBe(true);
  expect(passes).toBe(12);

  isBarred.mockRestore();
  await databaseApi.requestDbInit(USER, MODULE, PIN);
  await databaseApi.downloadDb(USER, MODULE);
  await vi.waitFor(() => expect(passes).toBeGreaterThan(12));
  DatabaseSyncDataSynchronizer.removePackageProcessor(processor);
  await sequenceEnded();
});

test('a fetch that is asked for during another one answers with the newest change', async () => {
  let asked: Promise<unknown> | undefined;
  const processor = new DatabaseSyncDataSynchronizer.PackageProcessor();
  // The present pass finds no packages.
  processor.process = () => {
    DatabaseSyncDataSynchronizer.removePackageProcessor(processor);
    void controls.changeData(USER, [add('1')]);
    asked = fetchNow();
  };
  DatabaseSyncDataSynchronizer.registerPackageProcessor(processor);
  expect(await fetchNow()).toBe(0);
  expect(await asked).toBe(1);
  expect(await added()).toEqual(['1']);
  await sequenceEnded();
});

test('whoever has read that a fetch began reads that it has ended, though a silent one went on with it', async () => {
  const { vantorHeaderNotification } = (await import('../../frame/notifications')).notificationServices;
  const told = vi.spyOn(vantorHeaderNotification, 'showSuccess');
  const fetching = fetchNow();
  await DatabaseSyncDataSynchronizer.fetchSyncDataForDevice(getDeviceId(), USER, PIN, false);
  await fetching;
  expect(told.mock.calls).toEqual([
    ['Synchronization in progress: incoming'],
    ['Synchronization completed: incoming', 3000],
  ]);
});

test('a push fetches for whoever is signed in online', async () => {
  const { notificationServices } = await import('../../frame/notifications');
  const register = vi.spyOn(notificationServices.pushClient, 'registerPushListener');
  DatabaseSyncDataSynchronizer.setUpSyncDataNotificationHandler();
  const [event, , onReceive] = register.mock.calls[0] ?? [];
  expect(event).toBe('DatabaseSyncData');
  await controls.changeData(USER, [add('1')]);
  await getStore()?.dispatch(checkConnectionStatus());

  onReceive?.({});
  await new Promise((resolve) => setTimeout(resolve, 600));
  expect(await added()).toEqual([]);
  getStore()?.dispatch(commonDataStateActions.updatePin(PIN));
  getStore()?.dispatch(commonDataStateActions.setUserLoggedOnline(true));
  onReceive?.({});
  await vi.waitFor(async () => expect(await added()).toEqual(['1']), 3000);
});
