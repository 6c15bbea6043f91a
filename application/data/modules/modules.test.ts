import { mongoStorage } from '../access/mongoStorage';
import {
  type AccessChanges,
  type AvailableApplication,
  DEFAULT_APPLICATION_ID,
  extractDeviceIdFromModuleInstanceId,
  extractModuleIdFromModuleInstanceId,
  getApplicationForDeploymentKey,
  packageVersion,
  removeStoredApplications,
  retrieveStoredApplications,
  saveApplications,
  setActiveModuleId,
} from '.';

const alpha: AvailableApplication = { id: 'a'.repeat(24), name: 'Alpha', deployments: [{ key: 'alpha-key' }] };
const beta: AvailableApplication = { id: 'b'.repeat(24), name: 'Beta', region: 'EMEA' };

const names = (changes: AccessChanges) =>
  Object.fromEntries(
    Object.entries<AccessChanges['accessGranted']>({ ...changes }).map(([change, records]) => [
      change,
      records.map(({ name }) => name),
    ]),
  );

beforeEach(async () => {
  await removeStoredApplications();
  localStorage.clear();
});

test('a new list of granted modules tells what has changed since the last one', async () => {
  const nothing = { accessRemoved: [], accessGranted: [], moduleDisabled: [], moduleEnabled: [] };
  const alphaInstead = { ...alpha, disable: [beta.id] };
  const steps: [AvailableApplication[], Partial<Record<keyof AccessChanges, string[]>>][] = [
    [[alpha, beta, alpha], { accessGranted: ['Alpha', 'Beta'] }],
    [[alpha, beta], {}],
    [[alphaInstead, beta], { moduleDisabled: ['Beta'] }],
    [[alphaInstead, beta], {}],
    [[alpha, { ...beta, name: 'New beta' }], { moduleEnabled: ['New beta'] }],
    [[alpha], { accessRemoved: ['New beta'] }],
  ];
  for (const [granted, changes] of steps) {
    expect(names(await saveApplications(granted))).toEqual({ ...nothing, ...changes });
  }
  // The record stays until the database and the packages of the module are gone.
  expect(await retrieveStoredApplications([beta.id])).toMatchObject([{ name: 'New beta', region: 'EMEA' }]);
});

test('module records and queued operations never touch each other', async () => {
  await saveApplications([alpha, beta]);
  const operation = await mongoStorage.insert({ op_status: 'NEW', op_timestamp: 1, id: alpha.id });
  expect(await removeStoredApplications([alpha.id])).toBe(1);
  expect(await removeStoredApplications()).toBe(1);
  expect(await mongoStorage.find({ op_status: 'NEW' })).toEqual([operation]);
  await mongoStorage.remove({ op_status: 'NEW' }, true);
});

test.each([
  { left: 'nothing', expected: DEFAULT_APPLICATION_ID },
  { left: 'the id of a stored module', expected: beta.id },
  { left: 'the id of a stored module, but the code of another one runs', running: 'alpha-key', expected: alpha.id },
  { left: 'the id of a module that is gone', gone: true, expected: DEFAULT_APPLICATION_ID },
])('a start that finds $left makes $expected the active module', async ({ left, running, gone, expected }) => {
  await saveApplications(gone ? [alpha] : [alpha, beta]);
  if (left !== 'nothing') await setActiveModuleId(beta.id);

  vi.resetModules();
  const { codeUpdates } = await import('../../../device/codeUpdates');
  const pkg = running && { id: '1', deploymentKey: running, label: 'v1', appVersion: '1.0.0', description: '' };
  vi.spyOn(codeUpdates, 'running').mockResolvedValue(pkg || undefined);
  const { getActiveModuleId, setActiveModuleId: setForNextStart } = await import('.');
  expect(await getActiveModuleId()).toBe(expected);
  expect(localStorage.getItem('activeModuleId')).toBe(expected);
  await setForNextStart('other');
  expect(await getActiveModuleId()).toBe(expected);
});

test('modules are found by the key of their deployment', async () => {
  await saveApplications([beta, alpha]);
  expect(await getApplicationForDeploymentKey('alpha-key')).toMatchObject({ name: 'Alpha' });
  expect(await getApplicationForDeploymentKey('unknown')).toBeUndefined();
});

test.each([
  ['phone-1_abc', 'phone-1', 'abc'],
  ['phone-1', undefined, undefined],
  [undefined, undefined, undefined],
])('the instance id %s names device %s and module %s', (id, device, module) => {
  expect([extractDeviceIdFromModuleInstanceId(id), extractModuleIdFromModuleInstanceId(id)]).toEqual([device, module]);
});

test.each([
  ['2', 'v12', '2.0.0.12'],
  ['1.4', 'v12', '1.4.0.12'],
  ['1.4.2', 'v12', '1.4.2.12'],
  ['1.4.2', '', ''],
])('the app version %s and the label %s make the package version %s', (appVersion, label, version) => {
  expect(packageVersion(appVersion, label)).toBe(version);
});
