import { screen } from '@testing-library/react';
import { type AppVisibility, appState } from '../../../device/appState';
import { deviceInformation } from '../../../device/info';
import { createStore } from '../../../test/session';
import { clearFallbackTimer, setUpFallbackTimer } from '../../data/download';
import { type CodePackage, CodePushService, type SyncStatusCallback } from '../../data/modules';
import { commonDataStateActions } from '../../frame/session';
import { checkForUpdate, createCheckForUpdateCallback, downloadDeployments, removeCheckForUpdateCallback } from '.';

const MEGABYTE = 1024 * 1024;
const { SyncStatus } = CodePushService;

const freeSpace = (megabytes: number) =>
  vi.spyOn(deviceInformation, 'freeDiskStorage').mockResolvedValue(megabytes * MEGABYTE);

const packageOf = (deploymentKey: string) => ({ deploymentKey }) as CodePackage;

describe('the check for newer code', () => {
  const texts: string[] = [];
  const say = (text = '') => {
    texts.push(text);
    return { type: 'said' };
  };
  const done = vi.fn();
  const check = () => checkForUpdate(createStore().dispatch, done, say, (_, text) => say(text));

  beforeEach(() => {
    texts.length = 0;
    done.mockReset();
    removeCheckForUpdateCallback();
    freeSpace(30);
  });
  afterEach(() => vi.useRealTimers());

  test('shows what it loads, and lets the app continue once when there is nothing newer', async () => {
    vi.spyOn(CodePushService, 'sync').mockImplementation(async (options) => {
      options.syncStatusChangeCallback?.(SyncStatus.CHECKING_FOR_UPDATE);
      options.syncStatusChangeCallback?.(SyncStatus.DOWNLOADING_PACKAGE, 'v2', packageOf('key'));
      options.syncStatusChangeCallback?.(SyncStatus.INSTALLING_UPDATE, 'v2');
      options.upToDateCallback?.(true);
    });
    await check();
    expect(texts).toEqual([
      'Checking for update',
      'Downloading module "Default module"\nUpdate "v2"',
      'Installing "v2"',
    ]);
    expect(done.mock.calls).toEqual([[true]]);
  });

  test.each([
    ['the service fails', () => vi.spyOn(CodePushService, 'sync').mockRejectedValue(new Error('no answer'))],
    ['the free space is unknown', () => vi.spyOn(deviceInformation, 'freeDiskStorage').mockRejectedValue('unknown')],
  ])('lets the app go on when %s', async (_, happen) => {
    happen();
    await check();
    expect(done.mock.calls).toEqual([[false]]);
  });

  test('tells the user that the phone is full, and lets the app continue', async () => {
    freeSpace(29.9);
    await check();
    expect(screen.getByRole('dialog')).toHaveTextContent(/Not enough space.*less than 30 MB.*Updates are disabled/);
    screen.getByRole('button').click();
    expect(done.mock.calls).toEqual([[false]]);
  });

  test('runs again when the user comes back, but at most every three minutes', async () => {
    vi.useFakeTimers({ toFake: ['Date'] });
    let change = (_: AppVisibility) => {};
    vi.spyOn(appState, 'watch').mockImplementation((listener) => {
      change = listener;
      return () => {};
    });
    const sync = vi
      .spyOn(CodePushService, 'sync')
      .mockImplementation(async (options) => options.upToDateCallback?.(false));
    const other = vi.fn();
    const { dispatch } = createStore();
    createCheckForUpdateCallback(dispatch, done, say, say as never);
    createCheckForUpdateCallback(dispatch, other, say, say as never);
    await check();
    expect(done).toHaveBeenCalledTimes(1);

    vi.setSystemTime(Date.now() + 100_000);
    change('active');
    await check();
    expect(done.mock.calls).toEqual([[false], [false]]);
    expect(sync).toHaveBeenCalledTimes(1);

    vi.setSystemTime(Date.now() + 81_000);
    change('background');
    change('active');
    await vi.waitFor(() => expect(done).toHaveBeenCalledTimes(3));
    expect(sync).toHaveBeenCalledTimes(2);
    expect(other).not.toHaveBeenCalled();

    // The phone's clock was set back.
    vi.setSystemTime(Date.now() - 86_400_000);
    change('active');
    await vi.waitFor(() => expect(sync).toHaveBeenCalledTimes(3));
  });
});

const back = { shouldRouteGoBackAfterLoginSuccess: true };

test.each<[string, string, object, boolean, number]>([
  ['restarts the app on the home screen', 'Main', {}, false, 1],
  ['does not interrupt a form', 'RmaSearch', {}, false, 0],
  ['does not interrupt a new sign-in above a form', 'Login', back, false, 0],
  ['does not interrupt the wait for databases', 'Main', {}, true, 0],
])('newer code %s', async (_, routeName, params, areRequested, checks) => {
  const sync = vi
    .spyOn(CodePushService, 'sync')
    .mockImplementation(async (options) => options.upToDateCallback?.(false));
  freeSpace(30);
  removeCheckForUpdateCallback();
  const { dispatch } = createStore();
  dispatch(commonDataStateActions.updateRouteState({ routeName, params, key: 'key' }));
  if (areRequested) setUpFallbackTimer('ENGINEER');
  const done = vi.fn();
  const say = () => ({ type: 'said' });
  await checkForUpdate(dispatch, done, say, say);
  clearFallbackTimer();
  expect(done).toHaveBeenCalledOnce();
  expect(sync).toHaveBeenCalledTimes(checks);
});

test('newer code that began to load on the home screen spares a user who is in a form by now', async () => {
  const restarts: (boolean | undefined)[] = [];
  const { dispatch } = createStore();
  const go = (routeName: string) =>
    dispatch(commonDataStateActions.updateRouteState({ routeName, params: {}, key: 'key' }));
  vi.spyOn(CodePushService, 'sync').mockImplementation(async ({ mayRestart }) => {
    restarts.push(mayRestart?.());
    go('RmaSearch');
    restarts.push(mayRestart?.());
  });
  freeSpace(30);
  removeCheckForUpdateCallback();
  go('Main');
  const say = () => ({ type: 'said' });
  await checkForUpdate(dispatch, vi.fn(), say, say);
  expect(restarts).toEqual([true, false]);
});

type Event = Parameters<SyncStatusCallback>;

test.each<{ outcome: string; events: Event[]; downloaded?: string[]; said: string[]; wrong?: string[] }>([
  { outcome: 'nothing to load', events: [], said: ['There is no package for this module'] },
  {
    outcome: 'all up to date',
    events: [[SyncStatus.UP_TO_DATE], [SyncStatus.UP_TO_DATE]],
    said: ['Module is up to date'],
  },
  {
    outcome: 'a newer package',
    events: [
      [SyncStatus.UP_TO_DATE],
      [SyncStatus.DOWNLOADING_PACKAGE, 'v1', packageOf('key')],
      [SyncStatus.DOWNLOADING_PACKAGE, 'v2', packageOf('unknown')],
    ],
    downloaded: ['key'],
    said: ['Downloading module "Europe"\nUpdate "v1"', 'Downloading "v2"', 'Downloaded modules: 1'],
  },
  {
    outcome: 'a failed package',
    events: [[SyncStatus.UNKNOWN_ERROR, 'v1', packageOf('key')]],
    said: ['There is no package for this module'],
    wrong: ['Error while downloading "Europe"\nUpdate "v1"'],
  },
])("the download of the modules' code tells of $outcome", async ({ events, downloaded = [], said, wrong = [] }) => {
  vi.spyOn(CodePushService, 'downloadDeployments').mockImplementation(async (options) => {
    expect(options.deployments).toEqual([{ key: 'key', name: 'Europe' }]);
    for (const event of events) options.syncStatusChangeCallback?.(...event);
    const packages = downloaded.map((key) => ({ ...packageOf(key), key }));
    options.finishedCallback?.(undefined, packages, false);
  });
  const texts: string[] = [];
  const errors: string[] = [];
  const modules = [{ id: '1', name: 'Europe', deployments: [{ key: 'key', name: 'android' }] }, { id: '2' }];
  await downloadDeployments(
    modules,
    (text) => texts.push(text),
    (text) => errors.push(text),
  );
  expect([texts, errors]).toEqual([said, wrong]);
});
