import { render } from '@testing-library/react';
import type { Screen } from '../navigation';
import {
  disableStatisticsTracker,
  setUpStatisticsTracker,
  trackEvent,
  trackEventDebounced,
  trackEventWrapper,
  trackScreen,
} from './tracking';
import { trackScreenDecorator } from './trackScreenDecorator';

/** What reached the server: the screen's address or the event, without the fields that every hit has. */
const hits = () =>
  fetching.mock.calls.map(([url]) => {
    const query = new URL(url).searchParams;
    return [
      query.get('url')?.replace('https://app', ''),
      ...['action_name', 'e_c', 'e_a', 'e_n', 'e_v'].map((name) => query.get(name)),
    ].filter((value) => value !== null && value !== undefined);
  });
const fetching = vi.fn(async (_url: string, _init?: RequestInit) => new Response());

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal('fetch', fetching);
  fetching.mockClear();
  setUpStatisticsTracker({ signum: 'ABC' });
});
afterEach(() => {
  disableStatisticsTracker();
  vi.useRealTimers();
});

test('nobody is tracked who is not signed in', () => {
  disableStatisticsTracker();
  trackScreen('/Main', 'Home');
  trackEvent({ action: 'Press' });
  expect(hits()).toEqual([]);

  setUpStatisticsTracker({ signum: 'DEF' });
  trackEvent({ action: 'Press' });
  expect(new URL(fetching.mock.calls[0]?.[0] ?? '').searchParams.get('uid')).toBe('DEF');
});

test.each([
  [{ category: 'RMA', action: 'Order', label: 'New', value: '3' }, ['RMA', '[RMA] Order', 'New', '3']],
  [{ action: 'Order', value: 0 }, ['General', '[General] Order', '0']],
  [{ action: 'Order', value: 'many' }, ['General', '[General] Order']],
])('the event %j is counted as %j', (event, expected) => {
  trackEvent(event);
  trackEvent({ ...event, action: '' });
  expect(hits()).toEqual([expected]);
});

test('the log tells of an event without its label, which may name people', () => {
  const debug = vi.spyOn(console, 'debug').mockImplementation(() => {});
  trackEvent({ action: 'Notification pressed', label: 'Ann Lee has answered' });
  const log = JSON.stringify(debug.mock.calls);
  expect(log).toContain('Notification pressed');
  expect(log).not.toContain('Ann Lee');
});

test('a path may go on from the one before', () => {
  trackScreen('/Main', 'Home');
  trackScreen('Details', 'Details');
  trackScreen(undefined, 'Same');
  trackScreen('/Other', 'Other');
  expect(hits().map(([path]) => path)).toEqual(['/Main', '/Main/Details', '/Main/Details', '/Other']);
});

test('if screens follow each other at once, only the last is counted', () => {
  const screenAt = (path: string) => {
    const View: Screen = () => <>{path}</>;
    return trackScreenDecorator(Object.assign(View, { SCREEN_PATH: path, SCREEN_TITLE: () => `Title of ${path}` }));
  };
  const [First, Second] = [screenAt('/First'), screenAt('/Second')];
  render(<First navigation={{} as never} />);
  vi.advanceTimersByTime(50);
  render(<Second navigation={{} as never} />);
  vi.advanceTimersByTime(50);
  expect(hits()).toEqual([['/Second', 'Title of /Second']]);
});

test('of a burst of events the last one is counted, and a wrapped function still answers', () => {
  for (const action of ['1', '2', '3']) trackEventDebounced({ action });
  vi.advanceTimersByTime(1000);
  expect(trackEventWrapper((one: number, other: number) => one + other, { action: 'Add' })(1, 2)).toBe(3);
  expect(hits().map(([, action]) => action)).toEqual(['[General] 3', '[General] Add']);
});

test('a tracker that fails disturbs nobody, and tells the log once, until it works again', async () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  const press = async () => {
    trackEvent({ action: 'Press' });
    trackScreen('/Main', 'Home');
    await vi.advanceTimersByTimeAsync(0);
  };
  fetching.mockRejectedValue(new TypeError('no network'));
  await press();
  await press();
  expect(error).toHaveBeenCalledOnce();
  fetching.mockImplementation(async () => new Response());
  await press();
  fetching.mockRejectedValue(new TypeError('no network'));
  await press();
  expect(error).toHaveBeenCalledTimes(2);
});
