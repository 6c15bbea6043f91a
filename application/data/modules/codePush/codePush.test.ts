import { X509Certificate } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { version } from '../../../../package.json';

const sandbox = await vi.hoisted(async () => (await import('../../../../test/phone')).startOwnSandbox());
const { publishPackage, withdrawPackages } = sandbox.controls;

const DEFAULT = 'sandbox-default';
const nodeFetch = fetch;

/** Puts `work` between the app and the update service. */
const onTheWay = (work: (url: string, init: RequestInit) => Promise<Response>) =>
  vi.stubGlobal('fetch', (url: string, init: RequestInit) => work(url, init));

const goOffline = () => onTheWay(() => Promise.reject(new TypeError('offline')));

const askFor = (key: string) => (url: string, init: RequestInit) =>
  nodeFetch(url, { ...init, headers: { ...init.headers, 'expo-channel-name': key } });

/** Starts the app anew: nothing is left of the last run but what it stored. */
async function start() {
  vi.resetModules();
  const { codeUpdates } = await import('../../../../device/codeUpdates');
  const { CodePushService } = await import('.');
  const restart = vi.spyOn(codeUpdates, 'restart').mockResolvedValue();
  const statuses: string[] = [];
  const upToDate = vi.fn();
  const callbacks = {
    upToDateCallback: upToDate,
    syncStatusChangeCallback: (status: string, label?: string) => statuses.push(label ? `${status} ${label}` : status),
  };
  return { service: CodePushService, restart, statuses, upToDate, callbacks };
}

beforeEach(() => {
  for (const key of [DEFAULT, 'alpha', 'beta', 'bad']) withdrawPackages(key);
  localStorage.clear();
  indexedDB.deleteDatabase('codeUpdates');
  const { publicKey } = new X509Certificate(readFileSync('device/codeUpdates/sandbox-certificate.pem'));
  vi.stubEnv('EXPO_PUBLIC_UPDATES_URL', `${sandbox.address}/updates/manifest`);
  vi.stubEnv('EXPO_PUBLIC_UPDATES_PUBLIC_KEY', publicKey.export({ type: 'spki', format: 'der' }).toString('base64'));
});

afterEach(() => {
  vi.unstubAllEnvs();
  vi.unstubAllGlobals();
});

afterAll(() => sandbox.stop());

test('a newer package is installed by a restart and then runs; an older one never comes back', async () => {
  publishPackage(DEFAULT);
  const old = await askFor(DEFAULT)(`${sandbox.address}/updates/manifest`, {
    headers: { 'expo-runtime-version': version },
  });
  publishPackage(DEFAULT);
  const first = await start();
  expect(await first.service.getCurrentPackage()).toBeUndefined();
  await first.service.sync(first.callbacks);
  expect(first.statuses).toEqual(['CHECKING_FOR_UPDATE', 'DOWNLOADING_PACKAGE v2', 'INSTALLING_UPDATE v2']);
  expect(first.restart).toHaveBeenCalledOnce();
  expect(first.upToDate).not.toHaveBeenCalled();

  const second = await start();
  expect(await second.service.getCurrentPackage()).toMatchObject({ deploymentKey: DEFAULT, label: 'v2' });
  await second.service.sync(second.callbacks);
  onTheWay(async () => old); // signed as well
  await second.service.sync(second.callbacks);
  expect(second.restart).not.toHaveBeenCalled();
  expect(second.upToDate.mock.calls).toEqual([[false], [false]]);
  expect(await second.service.reportFailedUpdate()).toBe(false);
});

test('a package that came while somebody is at work waits for the next start', async () => {
  publishPackage(DEFAULT);
  const first = await start();
  await first.service.sync({ ...first.callbacks, mayRestart: () => false });
  await first.service.sync(first.callbacks);
  expect(first.restart).not.toHaveBeenCalled();
  expect(first.upToDate.mock.calls).toEqual([[false], [false]]);

  const second = await start();
  expect(await second.service.getCurrentPackage()).toMatchObject({ label: 'v1' });
  expect(await second.service.reportFailedUpdate()).toBe(false);
});

test.each([
  ['a wrong signature', () => publishPackage(DEFAULT, { fault: 'signature' })],
  ['a wrong digest', () => publishPackage(DEFAULT, { fault: 'digest' })],
  [
    'the signature of another deployment',
    () => {
      publishPackage('alpha');
      onTheWay(askFor('alpha'));
    },
  ],
])('a package with %s never gets onto the phone and is reported once', async (_, publish) => {
  publish();
  const { service, restart, callbacks } = await start();
  for (const isReported of [true, false]) {
    await expect(service.sync(callbacks)).rejects.toMatchObject({ type: service.ErrorTypes.BAD_PACKAGE });
    expect(await service.reportFailedUpdate()).toBe(isReported);
    await service.resetReportFailedUpdate();
  }
  expect(restart).not.toHaveBeenCalled();
  expect(await service.getPackageInfo({ key: DEFAULT })).toBeUndefined();
});

test('a package that was changed on the phone does not run: the module before it comes back', async () => {
  publishPackage('alpha');
  publishPackage('beta');
  const first = await start();
  await first.service.switchDeployment({ deploymentDescObject: { key: 'alpha' }, ...first.callbacks });
  const second = await start();
  await second.service.switchDeployment({ deploymentDescObject: { key: 'beta' }, ...second.callbacks });

  const { packageStore } = await import('../../../../device/codeUpdates/packageStore');
  const stored = await packageStore.get('beta');
  if (stored) await packageStore.put({ ...stored, content: new TextEncoder().encode('evil').buffer });

  const third = await start();
  expect(await third.service.getCurrentPackage()).toBeUndefined();
  expect(await third.service.getDynamicDeploymentKey()).toBe('alpha');
  expect(await third.service.reportFailedUpdate()).toBe(true);
  const fourth = await start();
  expect(await fourth.service.getCurrentPackage()).toMatchObject({ deploymentKey: 'alpha' });
});

test('a switch keeps the sign-in, needs no network for a package that is there, and can be taken back', async () => {
  publishPackage('alpha');
  const first = await start();
  const finishedCallback = vi.fn();
  await first.service.downloadDeployments({ deployments: [{ key: 'alpha' }], finishedCallback });
  goOffline();
  const beforeRestartCallback = vi.fn(async () => expect(first.restart).not.toHaveBeenCalled());
  const deploymentDescObject = { key: 'alpha', name: 'Alpha' };
  await first.service.switchDeployment({ deploymentDescObject, beforeRestartCallback, ...first.callbacks });
  expect(first.statuses).toEqual(['INSTALLING_LOCAL_PACKAGE v1']);
  expect(beforeRestartCallback).toHaveBeenCalledOnce();
  expect(first.restart).toHaveBeenCalledOnce();

  const second = await start();
  expect(await second.service.isRestartedAfterUpdate()).toBe(true);
  expect(await second.service.getCurrentPackage()).toMatchObject({ deploymentKey: 'alpha' });
  await second.service.switchDeployment({ deploymentDescObject, ...second.callbacks });
  expect(second.upToDate).toHaveBeenCalledWith(false);
  await second.service.resetDynamicDeployment();
  expect(await (await start()).service.getCurrentPackage()).toBeUndefined();
});

test('a package that says nothing about itself is one of the deployment that was asked for', async () => {
  publishPackage('alpha', { isPlain: true });
  const first = await start();
  await first.service.switchDeployment({ deploymentDescObject: { key: 'alpha' }, ...first.callbacks });
  const second = await start();
  expect(await second.service.getCurrentPackage()).toMatchObject({ deploymentKey: 'alpha', label: '' });
});

test.each([
  { newest: 'no package', publish: () => {}, statuses: ['NO_PACKAGE'], upToDate: [] },
  {
    newest: 'a package for a newer app',
    publish: () => publishPackage('alpha', { appVersion: '9.0.0' }),
    statuses: [],
    upToDate: [[true]],
  },
])('a switch to a module with $newest installs nothing and says why', async ({ publish, statuses, upToDate }) => {
  publish();
  const run = await start();
  await run.service.switchDeployment({ deploymentDescObject: { key: 'alpha' }, ...run.callbacks });
  expect(run.restart).not.toHaveBeenCalled();
  expect(run.statuses).toEqual(statuses);
  expect(run.upToDate.mock.calls).toEqual(upToDate);
});

test('one bad package of several does not keep the others from coming, and the failure is told', async () => {
  publishPackage('alpha');
  publishPackage('bad', { fault: 'digest' });
  publishPackage('beta');
  const { service, callbacks, statuses } = await start();
  const finishedCallback = vi.fn();
  const deployments = ['alpha', 'bad', 'none', 'beta'].map((key) => ({ key }));
  const download = () => service.downloadDeployments({ deployments, addDefault: true, finishedCallback, ...callbacks });
  await download();
  expect(finishedCallback).toHaveBeenCalledExactlyOnceWith(
    expect.objectContaining({ type: service.ErrorTypes.BAD_PACKAGE, deploymentKey: 'bad' }),
    [expect.objectContaining({ key: 'alpha', label: 'v1' }), expect.objectContaining({ key: 'beta', label: 'v1' })],
    false,
  );
  expect(statuses).toEqual([
    'DOWNLOADING_PACKAGE v1',
    'DOWNLOADING_PACKAGE v1',
    'UNKNOWN_ERROR',
    'NO_PACKAGE',
    'DOWNLOADING_PACKAGE v1',
    'UP_TO_DATE',
  ]);

  const isThere = () => Promise.all(['alpha', 'bad', 'beta', DEFAULT].map(service.isAvailableOffline));
  expect(await isThere()).toEqual([true, false, true, true]);
  expect(await service.removeDeployments(['alpha', { key: 'beta' }, { deployments: [{ key: 'bad' }] }])).toEqual([
    'alpha',
    'beta',
  ]);
  expect(await isThere()).toEqual([false, false, false, true]);
});

test('a full storage is told with the space that is missing', async () => {
  publishPackage('alpha');
  const { service, callbacks } = await start();
  vi.spyOn(IDBObjectStore.prototype, 'put').mockImplementation(() => {
    throw new DOMException('full', 'QuotaExceededError');
  });
  const switching = service.switchDeployment({ deploymentDescObject: { key: 'alpha' }, ...callbacks });
  const error = await switching.catch((failure) => failure);
  expect(error).toMatchObject({ type: service.ErrorTypes.NO_SPACE });
  expect(error.requiredSpace()).toBe(1);
});

test('a service that keeps silent does not hold up the start', async () => {
  const { service, callbacks } = await start();
  await service.getCurrentPackage();
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  onTheWay(() => new Promise(() => {}));
  const result = expect(service.sync(callbacks)).rejects.toMatchObject({ type: service.ErrorTypes.UNREACHABLE });
  await vi.advanceTimersByTimeAsync(10_000);
  await result;
  vi.useRealTimers();
});
