import { config } from '../../../base/config';
import { sliceOf } from '../../../base/store';
import { t } from '../../../base/texts';
import { openSession, signedInPhone } from '../../../test/phone';
import { fakeNavigation } from '../../../test/session';
import { Dispatcher } from '../../data/dispatcher';
import { checkConnectionStatus } from '../../frame/connectivity';
import { type PushNotification, performOnPressActions, registerUIAction } from '../../frame/notifications';
import { offerLogin, showLoginOffer } from '../../frame/requests/offerLogin';
import { Request } from '../../frame/requests/Request';
import { commonDataStateActions as session } from '../../frame/session';
import { isMaintainingSession, startMaintainingSession } from '../gateway/watchdog';
import { setIsFirstAppRun } from '../login/formActions';
import { loginSlice } from '../login/slice';
import { setOnConnectionChangeHandler } from '.';

const sandbox = await vi.hoisted(async () => (await import('../../../test/phone')).startOwnSandbox());
const { controls } = sandbox;

let notices: PushNotification[] = [];
registerUIAction('showPushNotification', (notice) => ({ type: 'shown', at: notices.push(notice) }));
registerUIAction('removePushNotification', ({ id, eventId }) => {
  notices = notices.filter((notice) => notice.eventId !== eventId && notice.id !== id);
  return { type: 'removed' };
});

let isOnline = true;
function network(online: boolean) {
  isOnline = online;
  window.dispatchEvent(new Event(online ? 'online' : 'offline'));
}

const navigation = fakeNavigation();
const toLogin = ['Login', { shouldRouteGoBackAfterLoginSuccess: true }];
const at = (routeName: string) => store.dispatch(session.updateRouteState({ routeName, params: {}, key: routeName }));
const state = () => store.getState().commonDataState;
const services = () => [state().isLoggedOnline, isMaintainingSession(), Dispatcher.isActive()];
const press = () => performOnPressActions('isConnected', notices[0] as PushNotification);
const pings = () => controls.calls('/ping').length;

const store = await signedInPhone(sandbox, 'ENGINEER', { [loginSlice.name]: loginSlice.reducer });
await store.dispatch(checkConnectionStatus());
await store.dispatch(setOnConnectionChangeHandler(navigation));
await store.dispatch(setOnConnectionChangeHandler(navigation));

beforeEach(async () => {
  vi.spyOn(navigator, 'onLine', 'get').mockImplementation(() => isOnline);
  at('Main');
  network(false);
  // The sign-in screen does this, too. Afterwards only a session starts the dispatcher.
  Dispatcher.stop(true);
  notices = [];
  navigation.navigate.mockClear();
  store.dispatch(setIsFirstAppRun(false));
  store.dispatch(session.setUserLoggedOffline(true));
});
afterAll(async () => {
  network(false);
  Dispatcher.stop(true);
  await sandbox.stop();
});

test('when the network comes back, the session goes on without a notice, once', async () => {
  const before = pings();
  network(true);
  network(true);
  await vi.waitFor(() => expect(services()).toEqual([true, true, true]));
  expect(pings()).toBe(before + 1);

  network(false);
  expect(services()).toEqual([false, false, false]);
  expect(notices).toEqual([]);
});

test.each([
  ['is lost', () => controls.dropRequests('/ping', 2)],
  ['meets an outage', () => controls.answerOnTheWay('/ping')],
])('when the check of the session %s it is repeated, and the session goes on', async (_, happen) => {
  happen();
  network(true);
  await vi.waitFor(() => expect(services()).toEqual([true, true, true]));
  expect(notices).toEqual([]);
});

test('changes that the server made while the session was away arrive when it is back', async () => {
  store.dispatch(session.updatePin('pin-hash'));
  const fetches = () => controls.calls('/atomicquery/deviceid').length;
  const before = fetches();
  network(true);
  await vi.waitFor(() => expect(fetches()).toBe(before + 1));
});

test('while the phone is being set up there is nothing to send', async () => {
  store.dispatch(setIsFirstAppRun(true));
  network(true);
  await vi.waitFor(() => expect(state().isLoggedOnline).toBe(true));
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(Dispatcher.isActive()).toBe(false);
});

test('when the network goes while the session is checked, the session stays offline', async () => {
  const before = pings();
  controls.delayAnswers('/ping', 100);
  network(true);
  network(false);
  await vi.waitFor(() => expect(pings()).toBe(before + 1));
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(services()).toEqual([false, false, false]);
  expect(notices).toEqual([]);
});

test('a user who may not work offline is offered to sign in', () => {
  store.dispatch(session.setUserLoggedOffline(false));
  network(false);
  expect(notices).toMatchObject([{ title: t('InternetConnection.connectionLostInfo'), localNotification: true }]);
  press();
  expect(navigation.navigate.mock.calls).toEqual([toLogin]);
});

test('on the sign-in screen the network only changes the form', async () => {
  at('Login');
  const asked = () => sliceOf(store.getState(), loginSlice).inputs.pin?.isEnabled;
  const before = pings();
  network(true);
  await vi.waitFor(() => expect(asked()).toBe(false));
  network(false);
  await vi.waitFor(() => expect(asked()).toBe(true));
  expect([pings(), notices]).toEqual([before, []]);
});

test('when the session has expired the user is offered to sign in, unless it is open again by then', async () => {
  controls.endGatewaySession();
  network(true);
  await vi.waitFor(() => expect(notices).toMatchObject([{ title: t('InternetConnection.connectionEstablishedInfo') }]));
  expect(services()).toEqual([false, false, false]);
  press();
  await vi.waitFor(() => expect(navigation.navigate.mock.calls).toEqual([toLogin]));

  await openSession(sandbox, store);
  press();
  await vi.waitFor(() => expect(state().isLoggedOnline).toBe(true));
  expect(navigation.navigate).toHaveBeenCalledOnce();
});

test('a notice that the user closed comes back only after the network was lost once more', async () => {
  await store.dispatch(session.setAuthToken());
  network(true);
  expect(notices).toHaveLength(1);
  notices = [];
  // Every call that runs in the background does this.
  offerLogin();
  expect(notices).toEqual([]);
  network(false);
  network(true);
  expect(notices).toHaveLength(1);
});

describe('when a page in place of an answer makes the session look over', () => {
  const callPlatform = () => Request({ url: `${config.netScaler.VANTOR_URL}/userModules`, askedBy: 'app' });

  beforeEach(async () => {
    await openSession(sandbox, store);
    // Then nothing but this test calls the platform.
    store.dispatch(session.updatePin(''));
  });

  test.each<[string, () => void, boolean, number]>([
    ['the user at work is told no more, and the pings go on', () => {}, true, 0],
    ['that also holds if they were told again, as after a look at the sign-in screen', showLoginOffer, true, 0],
    ['nothing begins again on the sign-in screen', () => at('Login'), false, 1],
    ['nothing begins again for a user who came in by PIN', () => store.dispatch(session.setAuthToken()), false, 1],
    ['nothing begins again after the network was lost', () => network(false), false, 0],
  ])('in place of a ping, the next answer shows that it is not: %s', async (_, happen, isKept, count) => {
    network(true);
    await vi.waitFor(() => expect(services()).toEqual([true, true, true]));
    // This shows that the session is alive, so its end is worth a notice.
    await callPlatform();
    controls.answerOnTheWay('/ping', 200);
    startMaintainingSession(10);
    await vi.waitFor(() => expect(notices).toMatchObject([{ title: t('Commons.ConfirmRequestLoginTitle') }]));
    expect(isMaintainingSession()).toBe(false);
    const answer = callPlatform();
    happen();
    await answer;
    expect([isMaintainingSession(), notices.length]).toEqual([isKept, count]);
  });

  test('when the network comes back, the session is online again with the next answer, if need be to a new token', async () => {
    controls.expireTokens('ENGINEER');
    controls.answerOnTheWay('/ping', 200);
    network(true);
    await vi.waitFor(() => expect(notices).toHaveLength(1));
    expect(state().isLoggedOnline).toBe(false);
    await callPlatform();
    await vi.waitFor(() => expect(services()).toEqual([true, true, true]));
    expect(notices).toEqual([]);
  });
});
