const DARK = 'preferences.darkTheme';

/** Reads the settings as a fresh start of the app does. */
async function start() {
  vi.resetModules();
  return (await import('.')).SettingsService;
}

beforeEach(() => localStorage.clear());

test('a setting survives a restart, and one that came with an update has its default', async () => {
  await (await start()).updateSettings(DARK, false);
  localStorage.setItem('SETTINGS', JSON.stringify({ preferences: { darkTheme: false }, synchronization: {} }));
  const settings = await start();

  expect([settings.getDarkTheme(), settings.getLimitDataUsageOn()]).toEqual([false, 5]);
  expect(settings.getSettingsValue('synchronization.limitDataUsageOnOptions')).toEqual([1, 2, 3, 4, 5]);
  expect(settings.getSettingsValue('no.such.setting')).toBeUndefined();
});

test('the log holds what the user wants to find in it, also after a restart', async () => {
  const isTraced = async () => new (await import('../log/Logger')).Logger().isLevelEnabled('trace');
  await (await start()).updateSettings('diagnostics.logsLevel', 'trace');
  expect(await isTraced()).toBe(true);
  await (await start()).getSettings();
  expect(await isTraced()).toBe(true);
  await (await start()).resetToDefault();
  expect(await isTraced()).toBe(false);
});

test('damaged settings are read as the defaults', async () => {
  localStorage.setItem('SETTINGS', '{"preferences":');
  expect((await start()).getDarkTheme()).toBe(true);
});

test('a setting that could not be stored keeps its value, and the caller hears of it', async () => {
  const settings = await start();
  const onChange = vi.fn();
  settings.addDarkThemeChangeHanler(onChange);
  vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new DOMException('Full', 'QuotaExceededError');
  });

  await expect(settings.updateSettings(DARK, false)).rejects.toThrow('Full');
  expect(settings.getDarkTheme()).toBe(true);
  expect(onChange).not.toHaveBeenCalled();
});

test('a reset to the defaults can keep the signed-in user', async () => {
  const settings = await start();
  await settings.updateUserInfo({ signum: 'ABC', name: 'A', email: '', lastLogInDate: '', lastInitDate: '' });
  await settings.resetToDefault(true);
  expect(settings.getUserInfo().signum).toBe('ABC');
  await settings.resetToDefault(false);
  expect(settings.getUserInfo().signum).toBe('');
});

test('handlers hear each change once, in order, whatever the others do', async () => {
  const settings = await start();
  const heard: unknown[] = [];
  const handler = (name: string) => (value?: unknown) => {
    heard.push([name, value]);
    if (name === 'broken') throw new Error('broken');
    return name === 'late' ? Promise.reject(new Error('late')) : undefined;
  };
  const [first, broken, late] = [handler('first'), handler('broken'), handler('late')];
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  for (const one of [first, broken, late, first]) settings.addHandler(DARK, one);
  settings.removeHandler(DARK, () => {});

  await settings.updateSettings(DARK, false);
  expect(heard).toEqual([
    ['broken', false],
    ['late', false],
    ['first', false],
  ]);
  await vi.waitFor(() => expect(warn).toHaveBeenCalledOnce());

  heard.length = 0;
  settings.removeHandler(DARK, broken);
  await settings.resetToDefault();
  expect(heard).toEqual([
    ['late', undefined],
    ['first', undefined],
  ]);

  heard.length = 0;
  settings.removeHandler(DARK);
  await settings.updateSettings(DARK, false);
  expect(heard).toEqual([]);
});
