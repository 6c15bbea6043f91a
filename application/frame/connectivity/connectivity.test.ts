import { screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { Logger } from '../../../base/log/Logger';
import { SettingsService } from '../../../base/settings';
import type { Connection } from '../../../device/network';
import { createStore } from '../../../test/session';
import {
  attachConnectionStatusEventHandler,
  checkConnectionStatus,
  connectionChangeHandler,
  isSyncAllowed,
  loadConnectionType,
  NetInfoWrapper,
  syncRequestAlert,
} from '.';
import { withReachabilityCheck } from './reachability';

const connection = (type: string, cellularGeneration?: string): Connection => ({
  type,
  isConnected: type !== 'none',
  isInternetReachable: type !== 'none',
  details: cellularGeneration ? { cellularGeneration } : null,
});

test('the app follows the network from the start on', async () => {
  const store = createStore();
  const isOffline = () => store.getState().commonDataState.isOfflineMode;
  const onLine = vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
  await store.dispatch(checkConnectionStatus());
  expect(isOffline()).toBe(true);

  attachConnectionStatusEventHandler();
  onLine.mockReturnValue(true);
  window.dispatchEvent(new Event('online'));
  expect(isOffline()).toBe(false);
  connectionChangeHandler({ ...connection('wifi'), isInternetReachable: null });
  expect(isOffline()).toBe(true);
});

test('a listener hears each change once, also beside one that fails', () => {
  const broken = vi.fn(() => {
    throw new Error('broken');
  });
  const listener = vi.fn();
  for (const one of [broken, listener, listener]) NetInfoWrapper.addEventListener(one);
  window.dispatchEvent(new Event('online'));
  expect(listener).toHaveBeenCalledOnce();

  for (const one of [broken, listener]) NetInfoWrapper.removeEventListener(one);
  window.dispatchEvent(new Event('offline'));
  expect(listener).toHaveBeenCalledOnce();
});

test.each([
  ['wifi', undefined, [1, 2, 3, 4, 5]],
  ['cellular', '5g', [2, 3, 4, 5]],
  ['cellular', '4g', [3, 4, 5]],
  ['cellular', '3g', [4, 5]],
  ['cellular', '2g', [5]],
  ['cellular', undefined, []],
])('%s %s carries synchronisation up to these limits: %j', async (type, generation, expected) => {
  loadConnectionType(connection(type, generation));
  // Losing the network changes nothing: what was allowed goes on when it is back.
  loadConnectionType(connection('none'));

  const allowed: number[] = [];
  for (const limit of [1, 2, 3, 4, 5]) {
    await SettingsService.updateSettings('synchronization.limitDataUsageOn', limit);
    if (isSyncAllowed()) allowed.push(limit);
  }
  expect(allowed).toEqual(expected);

  await SettingsService.updateSettings('synchronization.enableSynchronization', false);
  expect(isSyncAllowed()).toBe(false);
  await SettingsService.resetToDefault();
});

test('the question about new packages is asked once at a time', async () => {
  const [yes, no, dropped] = [vi.fn(), vi.fn(), vi.fn()];
  syncRequestAlert(yes, no);
  syncRequestAlert(dropped, dropped);
  await userEvent.click(screen.getByText('No'));
  syncRequestAlert(yes, no);
  await userEvent.click(screen.getByText('Yes'));

  expect(screen.queryByText('Synchronization is disabled')).toBeNull();
  expect([yes, no, dropped].map(({ mock }) => mock.calls.length)).toEqual([1, 1, 0]);
});

describe('where the platform cannot tell whether the internet is there', () => {
  const unknown: Connection = { ...connection('wifi'), isInternetReachable: null };
  const unreachable: Connection = { ...unknown, isInternetReachable: false };
  const fetching = vi.fn<typeof fetch>();
  let tell: (connection: Connection) => void;
  let heard: (boolean | null)[];

  /** The checked network of a phone whose first record is the given one. */
  const phone = (first: Connection) => {
    const listeners = new Set<(connection: Connection) => void>();
    tell = (next) => {
      for (const listener of listeners) listener(next);
    };
    return withReachabilityCheck(
      {
        current: async () => unreachable,
        watch: (listener) => {
          listeners.add(listener);
          listener(first);
          return () => listeners.delete(listener);
        },
      },
      new Logger('Test'),
    );
  };

  beforeEach(() => {
    vi.useFakeTimers();
    vi.stubGlobal('fetch', fetching);
    fetching.mockReset().mockImplementation(async () => new Response('', { status: 200 }));
    heard = [];
  });
  afterEach(() => {
    vi.useRealTimers();
    vi.unstubAllGlobals();
  });

  test('a public page is asked, at most every five seconds', async () => {
    const network = phone(unknown);
    expect(await network.current()).toMatchObject({ isInternetReachable: true });
    vi.advanceTimersByTime(3000);
    expect(await network.current()).toMatchObject({ isInternetReachable: true });
    expect(fetching).toHaveBeenCalledOnce();
    vi.advanceTimersByTime(3000);
    await network.current();
    expect(fetching).toHaveBeenCalledTimes(2);
  });

  test.each([
    ['is missing', async () => new Response('', { status: 404 })],
    ['does not answer', () => new Promise<Response>(() => {})],
    ['cannot be reached', () => Promise.reject(new TypeError('Network request failed'))],
  ])('a page that %s means no internet', async (_, answer) => {
    fetching.mockImplementation(answer);
    const asked = phone(unknown).current();
    await vi.advanceTimersByTimeAsync(500);
    expect(await asked).toMatchObject({ isInternetReachable: false });
  });

  test('a late answer does not hide that the network went away meanwhile', async () => {
    const network = phone(unknown);
    network.watch(({ isInternetReachable }) => heard.push(isInternetReachable));
    tell(connection('none'));
    await vi.advanceTimersByTimeAsync(1000);
    expect(heard).toEqual([false]);
  });

  test('a platform that could tell at first is believed', async () => {
    const network = phone(connection('wifi'));
    await network.current();
    expect(await network.current()).toMatchObject({ isInternetReachable: false });
    expect(fetching).not.toHaveBeenCalled();
  });
});
