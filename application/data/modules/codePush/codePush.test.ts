import { createHash, generateKeyPairSync, sign } from 'node:crypto';
import type { PackageManifest } from '../../../../device/codeUpdates/contract';

const { privateKey, publicKey } = generateKeyPairSync('rsa', { modulusLength: 2048 });

interface Published {
  readonly label: string;
  readonly appVersion?: string;
  readonly content?: string;
  /** What a thief or a broken line makes of it. */
  readonly damage?: 'signature' | 'content' | 'otherDeployment';
}

let published: Record<string, Published>;
let isOnline: boolean;

const idOf = (key: string, label: string) => `${key}/${label}`;

function manifestOf(key: string, { label, appVersion = '1.0.0', content = label, damage }: Published): PackageManifest {
  return {
    id: idOf(key, label),
    createdAt: new Date(Date.UTC(2026, 0, Number(label.slice(1)))).toISOString(),
    runtimeVersion: appVersion,
    launchAsset: {
      hash: createHash('sha256').update(content).digest('base64url'),
      key: label,
      contentType: 'application/javascript',
      url: `/updates/packages/${key}`,
    },
    assets: [],
    metadata: {},
    extra: { deploymentKey: damage === 'otherDeployment' ? 'another' : key, label, description: '', size: 3 },
  };
}

function answer(url: string, key: string | null): Response {
  const headers = { 'expo-protocol-version': '1' };
  const asked = key ?? url.split('/').at(-1) ?? '';
  const found = published[asked];
  if (!found) return new Response(null, { status: 204, headers });
  if (!key) return new Response(found.damage === 'content' ? 'x' : (found.content ?? found.label));
  const text = JSON.stringify(manifestOf(asked, found));
  const signed = found.damage === 'signature' ? `${text} ` : text;
  const signature = sign('RSA-SHA256', Buffer.from(signed), privateKey).toString('base64');
  return new Response(text, { headers: { ...headers, 'expo-signature': `sig="${signature}", keyid="main"` } });
}

/** A start of the app: nothing is left of the run before but what it stored. */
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

beforeEach(async () => {
  published = {};
  isOnline = true;
  localStorage.clear();
  indexedDB.deleteDatabase('codeUpdates');
  vi.stubEnv('EXPO_PUBLIC_UPDATES_PUBLIC_KEY', publicKey.export({ type: 'spki', format: 'der' }).toString('base64'));
  vi.stubGlobal('fetch', async (url: string, { headers }: { headers?: Record<string, string> }) => {
    if (!isOnline) throw new TypeError('offline');
    return answer(url, headers?.['expo-channel-name'] ?? null);
  });
});

afterEach(() => {
  vi.unstubAllEnvs();
  vi.unstubAllGlobals();
});

const DEFAULT = 'sandbox-default';

test('a newer package is installed by a restart and then runs', async () => {
  published[DEFAULT] = { label: 'v2' };
  const first = await start();
  expect(await first.service.getCurrentPackage()).toBeUndefined();
  await first.service.sync(first.callbacks);
  expect(first.statuses).toEqual(['CHECKING_FOR_UPDATE', 'DOWNLOADING_PACKAGE v2', 'INSTALLING_UPDATE v2']);
  expect(first.restart).toHaveBeenCalledOnce();
  expect(first.upToDate).not.toHaveBeenCalled();

  const second = await start();
  expect(await second.service.getCurrentPackage()).toMatchObject({ deploymentKey: DEFAULT, label: 'v2' });
  await second.service.sync(second.callbacks);
  published[DEFAULT] = { label: 'v1' }; // signed as well, but old
  await second.service.sync(second.callbacks);
  expect(second.restart).not.toHaveBeenCalled();
  expect(second.upToDate.mock.calls).toEqual([[false], [false]]);
  expect(await second.service.reportFailedUpdate()).toBe(false);
});

test.each(['signature', 'content', 'otherDeployment'] as const)(
  'a package with a wrong %s never gets onto the phone and is reported once',
  async (damage) => {
    published[DEFAULT] = { label: 'v2', damage };
    const { service, restart, callbacks } = await start();
    for (const isReported of [true, false]) {
      await expect(service.sync(callbacks)).rejects.toMatchObject({ type: service.ErrorTypes.BAD_PACKAGE });
      expect(await service.reportFailedUpdate()).toBe(isReported);
      await service.resetReportFailedUpdate();
    }
    expect(restart).not.toHaveBeenCalled();
    expect(await service.getPackageInfo({ key: DEFAULT })).toBeUndefined();
  },
);

test('a package that was changed on the phone does not run: the module before it comes back', async () => {
  published = { alpha: { label: 'v1' }, beta: { label: 'v3' } };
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
  published.alpha = { label: 'v1' };
  const first = await start();
  const finishedCallback = vi.fn();
  await first.service.downloadDeployments({ deployments: [{ key: 'alpha' }], finishedCallback });
  isOnline = false;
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

test.each([
  { newest: undefined, statuses: ['NO_PACKAGE'], upToDate: [] },
  { newest: { label: 'v1', appVersion: '9.0.0' }, statuses: [], upToDate: [[true]] },
])('a switch to $newest installs nothing and says why', async ({ newest, statuses, upToDate }) => {
  if (newest) published.alpha = newest;
  const run = await start();
  await run.service.switchDeployment({ deploymentDescObject: { key: 'alpha' }, ...run.callbacks });
  expect(run.restart).not.toHaveBeenCalled();
  expect(run.statuses).toEqual(statuses);
  expect(run.upToDate.mock.calls).toEqual(upToDate);
});

test('one bad package of several does not keep the others from coming, and the failure is told', async () => {
  published = { alpha: { label: 'v1' }, bad: { label: 'v1', damage: 'content' }, late: { label: 'v4' } };
  const { service, callbacks, statuses } = await start();
  const finishedCallback = vi.fn();
  const deployments = ['alpha', 'bad', 'none', 'late'].map((key) => ({ key }));
  const download = () => service.downloadDeployments({ deployments, addDefault: true, finishedCallback, ...callbacks });
  await download();
  expect(finishedCallback).toHaveBeenCalledExactlyOnceWith(
    expect.objectContaining({ type: service.ErrorTypes.BAD_PACKAGE, deploymentKey: 'bad' }),
    [expect.objectContaining({ key: 'alpha', label: 'v1' }), expect.objectContaining({ key: 'late', label: 'v4' })],
    false,
  );
  expect(statuses).toEqual([
    'DOWNLOADING_PACKAGE v1',
    'DOWNLOADING_PACKAGE v1',
    'UNKNOWN_ERROR',
    'NO_PACKAGE',
    'DOWNLOADING_PACKAGE v4',
    'UP_TO_DATE',
  ]);

  const isThere = () => Promise.all(['alpha', 'bad', 'late', DEFAULT].map(service.isAvailableOffline));
  expect(await isThere()).toEqual([true, false, true, true]);
  expect(await service.removeDeployments(['alpha', { key: 'late' }, { deployments: [{ key: 'bad' }] }])).toEqual([
    'alpha',
    'late',
  ]);
  expect(await isThere()).toEqual([false, false, false, true]);
});

test('a full storage is told with the space that is missing', async () => {
  published.alpha = { label: 'v1', content: 'x'.repeat(3 * 1024 * 1024) };
  const { service, callbacks } = await start();
  vi.spyOn(IDBObjectStore.prototype, 'put').mockImplementation(() => {
    throw new DOMException('full', 'QuotaExceededError');
  });
  const switching = service.switchDeployment({ deploymentDescObject: { key: 'alpha' }, ...callbacks });
  const error = await switching.catch((failure) => failure);
  expect(error).toMatchObject({ type: service.ErrorTypes.NO_SPACE });
  expect(error.requiredSpace()).toBe(3);
});
