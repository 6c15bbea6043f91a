import { createStore } from '../../../test/session';
import { connectionChangeHandler } from '../connectivity';
import { commonDataStateActions } from '../session';
import { Request } from './Request';

const never = (_url: string, { signal }: RequestInit) =>
  new Promise<Response>((_, reject) => {
    signal?.addEventListener('abort', () => reject(signal.reason));
  });

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/** Asks a server that never answers. */
function ask(routeName: string) {
  const send = vi.fn(never);
  vi.stubGlobal('fetch', send);
  const store = createStore();
  store.dispatch(commonDataStateActions.updateRouteState({ routeName, params: {}, key: routeName }));
  const answered = vi.fn();
  void Request({ url: 'https://host/', askedBy: 'signIn' }).then(({ status }) => answered(status));
  return { send, answered };
}

test.each([
  ['Login', 30],
  ['FirstAppRunView', 30],
  ['Main', 600],
])('on %s a silent server holds up a call for %i seconds', async (routeName, seconds) => {
  vi.useFakeTimers();
  const { answered } = ask(routeName);
  await vi.advanceTimersByTimeAsync(seconds * 1000 - 1);
  expect(answered).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(1);
  expect(answered).toHaveBeenCalledExactlyOnceWith(418);
});

test('a network that is known to be gone ends the call of a sign-in at once', async () => {
  const { send, answered } = ask('Login');
  connectionChangeHandler({ type: 'none', isConnected: false, isInternetReachable: false, details: null });
  await vi.waitFor(() => expect(answered).toHaveBeenCalledExactlyOnceWith(418));
  expect(send).toHaveBeenCalledOnce();
});
