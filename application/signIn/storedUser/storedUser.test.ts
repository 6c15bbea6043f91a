import {
  clearSalt,
  compareWithLastLoginAsync,
  getLastSignumAsync,
  getLoggedUserAsync,
  hashPin,
  idmGroupsStore,
  PersistentLoggedUser,
  registerProvider,
  resetLoggedUserAsync,
  userProviderRegistry,
  userTypeStore,
} from '.';

beforeEach(() => localStorage.clear());
afterEach(() => userProviderRegistry.clear());

test('a PIN hashes as the server and earlier versions of the app expect it', async () => {
  localStorage.setItem('SALT_KEY', '$2a$10$.OGB/.SE/ueHAeqKBO2NC.');
  expect(await hashPin('1234')).toBe('$2a$10$.OGB/.SE/ueHAeqKBO2NC.mImH3elRt41cI6BAl/RdIbgch8tJgo6');
});

test('each installation uses its own salt, and two first hashes at the same time use the same one', async () => {
  const [first, second] = await Promise.all([hashPin('1234'), hashPin('1234')]);
  expect(first).toMatch(/^\$2a\$10\$[./A-Za-z0-9]{53}$/);
  expect(second).toBe(first);
  expect(first.startsWith(localStorage.getItem('SALT_KEY') ?? '?')).toBe(true);
  await clearSalt();
  expect(await hashPin('1234')).not.toBe(first);
});

test('the last user is stored together with what the capabilities know about them', async () => {
  expect(await compareWithLastLoginAsync('ABC')).toBe(true);
  registerProvider(async () => ({ signum: 'OTHER', personId: 7, email: 'a@b.c' }));
  registerProvider(async () => undefined);
  const user = { login: 'ABC', email: '', firstName: 'Ann' };

  await PersistentLoggedUser('ABC', user, true);
  expect(await getLoggedUserAsync()).toEqual({ signum: 'ABC', login: 'ABC', firstName: 'Ann' });
  const known = { signum: 'ABC', login: 'ABC', firstName: 'Ann', personId: 7, email: 'a@b.c' };
  expect(await PersistentLoggedUser('ABC', user)).toEqual(known);
  expect(await getLoggedUserAsync()).toEqual(known);
  expect([await compareWithLastLoginAsync('ABC'), await compareWithLastLoginAsync('abc')]).toEqual([true, false]);

  registerProvider(() => Promise.reject(new Error('no database')));
  expect(await PersistentLoggedUser('DEF', { login: 'DEF' })).toEqual({ signum: 'DEF', login: 'DEF' });
  await resetLoggedUserAsync();
  expect([await getLoggedUserAsync(), await getLastSignumAsync()]).toEqual(['', '']);
});

test('groups and user type change only when a sign-in brings new ones', async () => {
  expect([await idmGroupsStore.retrieveFromStorage(), await userTypeStore.retrieveFromStorage()]).toEqual([[], null]);
  for (const user of [{ idmGroups: ['a'], userType: 'external' }, { userType: '' }, undefined]) {
    await idmGroupsStore.storeLocally(user);
    await userTypeStore.storeLocally(user);
    expect(await idmGroupsStore.retrieveFromStorage()).toEqual(['a']);
    expect(await userTypeStore.retrieveFromStorage()).toBe('external');
  }
  await idmGroupsStore.storeLocally({ idmGroups: [] });
  expect(await idmGroupsStore.retrieveFromStorage()).toEqual([]);
});
