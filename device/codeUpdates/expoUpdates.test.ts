import { codeUpdates } from './expoUpdates';

// A development build gets no updates.
vi.hoisted(() => vi.stubGlobal('__DEV__', false));

const library = vi.hoisted(() => ({
  isEnabled: true,
  isEmbeddedLaunch: true,
  isEmergencyLaunch: false,
  createdAt: new Date(),
  runtimeVersion: '1.0.0',
  UpdateCheckResultNotAvailableReason: { NO_UPDATE_AVAILABLE_ON_SERVER: 'none' },
  /** The deployment that the library would ask for. */
  pointsAt: undefined as string | undefined,
  setUpdateRequestHeadersOverride: (headers: Record<string, string> | null) => {
    library.pointsAt = headers?.['expo-channel-name'];
  },
  checkForUpdateAsync: async (): Promise<unknown> => ({}),
  fetchUpdateAsync: async (): Promise<unknown> => ({}),
  reloadAsync: async () => {},
}));
vi.mock('expo-updates', () => library);
vi.mock('expo', () => ({}));

/** A phone's database, which answers each statement with the same row. */
const statement = vi.hoisted(() => ({
  executeAsync: async () => ({ changes: 0, getAllAsync: async () => [{ page_count: 1 }] }),
  finalizeAsync: async () => {},
}));
vi.mock('expo-sqlite', () => ({
  openDatabaseAsync: async () => ({ execAsync: async () => {}, prepareAsync: async () => statement }),
}));
vi.mock('../files/nativeFile', () => ({ addressOf: (path: string) => path }));

const manifest = (runtimeVersion = '1.0.0') => ({
  id: `${library.pointsAt}/v1`,
  createdAt: '2026-01-01T00:00:00.000Z',
  runtimeVersion,
  extra: { deploymentKey: library.pointsAt, label: 'v1', description: '' },
});

afterEach(() => codeUpdates.selectDeployment(''));

test('questions about other deployments never change what runs next', async () => {
  await codeUpdates.selectDeployment('alpha');
  library.fetchUpdateAsync = async () => ({ manifest: manifest() });
  const asked = ['beta', codeUpdates.defaultDeploymentKey, 'alpha'].map((key) => codeUpdates.download(key));
  expect((await Promise.all(asked)).map(({ id }) => id)).toEqual(['beta/v1', 'undefined/v1', 'alpha/v1']);
  expect(library.pointsAt).toBe('alpha');
  expect(await codeUpdates.stored('beta')).toMatchObject({ label: 'v1' });
});

test.each([
  [() => ({ manifest: manifest() }), 'available'],
  [() => ({ manifest: manifest('2.0.0') }), 'incompatible'],
  [() => ({ reason: 'none' }), 'none'],
  [() => ({ reason: 'rejected' }), 'upToDate'],
])('the answer of case %# offers: %s', async (answer, kind) => {
  library.checkForUpdateAsync = async () => answer();
  expect(await codeUpdates.offer('gamma')).toMatchObject({ kind });
});

test('a package that was downloaded before is not offered again', async () => {
  library.fetchUpdateAsync = async () => ({ manifest: manifest() });
  library.checkForUpdateAsync = library.fetchUpdateAsync;
  await codeUpdates.download('delta');
  expect(await codeUpdates.offer('delta')).toEqual({ kind: 'upToDate' });
});

test('a restart waits until no database is at work', async () => {
  const { openDatabase } = await vi.importActual<typeof import('../sqlite')>('../sqlite/index.ts');
  const database = await openDatabase({ path: '/some.db', create: true });
  const steps: string[] = [];
  vi.spyOn(statement, 'finalizeAsync').mockImplementation(async () => {
    await new Promise((resolve) => setTimeout(resolve, 20));
    steps.push('changed');
  });
  library.reloadAsync = async () => void steps.push('restart');
  const change = database.run('DELETE FROM rows');
  await codeUpdates.restart();
  await change;
  expect(steps).toEqual(['changed', 'restart']);
});

test.each([
  ['Failed to download remote update: Incorrect signature', 'badPackage'],
  ['Asset download was successful but base64url-encoded SHA-256 did not match expected', 'badPackage'],
  ['write failed: ENOSPC (No space left on device)', 'noSpace'],
  ['Unable to resolve host', 'unreachable'],
])('"%s" is a failure of the kind %s', async (message, reason) => {
  library.fetchUpdateAsync = () => Promise.reject(new Error(message));
  await expect(codeUpdates.download('alpha')).rejects.toMatchObject({ reason });
  expect(library.pointsAt).toBeUndefined();
});

test('after an emergency, the library is pointed at the installed code again', async () => {
  library.pointsAt = 'alpha';
  vi.resetModules();
  library.isEmergencyLaunch = true;
  await import('./expoUpdates');
  library.isEmergencyLaunch = false;
  expect(library.pointsAt).toBeUndefined();
});
