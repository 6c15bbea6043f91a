import { configureStore } from '@reduxjs/toolkit';
import { AccessibilityInfo, Platform } from 'react-native';
import { setStore } from '../../../base/holders/storeHolder';
import { vantorHeaderNotification } from '../../frame/notifications/vantorHeaderNotification';
import { headerNotificationSlice } from '.';

type Show = 'showSuccess' | 'showWarn' | 'showError';

test.each<[string, [Show, string, boolean?][], { text: string; type: string }]>([
  ['any notice when it is empty', [['showSuccess', 'a']], { text: 'a', type: 'success' }],
  [
    'no success in place of an error',
    [
      ['showError', 'a'],
      ['showSuccess', 'b'],
    ],
    { text: 'a', type: 'error' },
  ],
  [
    'a success in place of an error, if forced',
    [
      ['showError', 'a'],
      ['showSuccess', 'b', true],
    ],
    { text: 'b', type: 'success' },
  ],
  [
    'a new notice of the same importance',
    [
      ['showWarn', 'a'],
      ['showWarn', 'b'],
    ],
    { text: 'b', type: 'warning' },
  ],
  [
    'the same text in another colour',
    [
      ['showSuccess', 'a'],
      ['showError', ''],
    ],
    { text: 'a', type: 'error' },
  ],
])('the notice bar shows %s', (_case, calls, shown) => {
  const { NAME, reducer } = headerNotificationSlice;
  const store = configureStore({ reducer: { [NAME]: reducer } });
  setStore(store as never);
  for (const [show, text, force] of calls) vantorHeaderNotification[show](text, undefined, force);
  expect(store.getState()[NAME]).toEqual(shown);
  vantorHeaderNotification.hide();
  expect(store.getState()[NAME]).toEqual({ text: '', type: 'success' });
});

test('a notice that gave way to another does not take that one along when its time is up', () => {
  vi.useFakeTimers();
  const { NAME, reducer } = headerNotificationSlice;
  const store = configureStore({ reducer: { [NAME]: reducer } });
  setStore(store as never);
  vantorHeaderNotification.showError('Synchronization is disabled');
  vantorHeaderNotification.showSuccess('Synchronization completed', 3000);
  vi.advanceTimersByTime(3000);
  expect(store.getState()[NAME].text).toBe('Synchronization is disabled');

  vantorHeaderNotification.showError('Synchronization failed', 3000);
  vantorHeaderNotification.showSuccess('Synchronization completed');
  vi.advanceTimersByTime(3000);
  expect(store.getState()[NAME].text).toBe('');
  vi.useRealTimers();
});

test('who listens hears no notice that goes at once, and one that comes again and again once a minute', () => {
  vi.useFakeTimers();
  vi.spyOn(Platform, 'OS', 'get').mockReturnValue('ios');
  const heard: string[] = [];
  AccessibilityInfo.announceForAccessibilityWithOptions = (text) => void heard.push(text);
  const { NAME, reducer } = headerNotificationSlice;
  setStore(configureStore({ reducer: { [NAME]: reducer } }) as never);
  vantorHeaderNotification.showWarn('Synchronization is disabled');
  vantorHeaderNotification.hide();
  for (let seconds = 0; seconds < 70; seconds += 5) {
    vantorHeaderNotification.showWarn('Synchronization failed', 3000);
    vi.advanceTimersByTime(5000);
  }
  expect(heard).toEqual(['Synchronization failed', 'Synchronization failed']);
  vi.useRealTimers();
});
