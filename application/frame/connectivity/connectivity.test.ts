import { screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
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
  ['cellular', '5g', [3, 4, 5]],
  ['cellular', '4g', [3, 4, 5]],
  ['cellular', '3g', [4, 5]],
  ['cellular', '2g', [5]],
  ['cellular', undefined, []],
])('%s %s carries synchronisation up to these limits: %j', async (type, generation, expected) => {
  loadConnectionType(connection(type, generation));
  // Without a network the rank stays: what was allowed goes on when the network is back.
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
