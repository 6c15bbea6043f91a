import { screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { config } from '../../../base/config';
import { setNavigation } from '../../../base/holders/NavigationHolder';
import type { AppStore } from '../../../base/store';
import { openSession, signedInPhone } from '../../../test/phone';
import { fakeNavigation } from '../../../test/session';
import { type PushNotification, registerUIAction } from '../notifications';
import { commonDataStateActions } from '../session';
import { Request, type RequestOptions } from './Request';
import { requestLogin } from './requestLogin';

const sandbox = await vi.hoisted(async () => (await import('../../../test/phone')).startOwnSandbox());

const INBOX = `${config.netScaler.VANTOR_URL}/com-notification-manager-core-dotnet/v1/Notifications`;
const TOKEN_ADDRESS = `${config.identityService.URL}/connect/token`;

const QUESTION = 'Log in required';
const SIGNED_OUT = { identityToken: '', identityRefreshToken: '' };

let store: AppStore;
const navigation = fakeNavigation();

const loggedUser = () => store.getState().commonDataState.loggedUser;
const inbox = (options: Partial<RequestOptions> = {}) => Request({ url: INBOX, ...options });
const callsTo = (path: string) => sandbox.controls.calls(path);

const decline = async () => userEvent.click(await screen.findByText('No'));
/** Longer than a person needs to ask for something else. */
const aMoment = () => new Promise((resolve) => setTimeout(resolve, 600));

beforeEach(async () => {
  await sandbox.controls.startAnew();
  store = await signedInPhone(sandbox);
  setNavigation(navigation);
  navigation.navigate.mockClear();
});
afterAll(() => sandbox.stop());

test('a call carries the token of the user, and every attempt an id of its own', async () => {
  expect((await inbox()).status).toBe(200);
  await inbox();

  const ids = callsTo('/v1/Notifications').map(({ transactionId }) => transactionId);
  expect(new Set(ids).size).toBe(2);
  expect(ids[0]).toMatch(/^[0-9a-f]{8}-[0-9a-f]{4}-4[0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}$/);
});

test('calls that meet an expired token together are all answered, and the new tokens stay', async () => {
  const before = loggedUser();
  sandbox.controls.expireTokens('ENGINEER');
  sandbox.controls.delayAnswers('/v1/Notifications', 100);

  const answers = await Promise.all([inbox(), inbox(), inbox()]);

  expect(answers.map(({ status }) => status)).toEqual([200, 200, 200]);
  expect(loggedUser().identityToken).toBeTruthy();
  expect(loggedUser().identityRefreshToken).not.toBe(before.identityRefreshToken);
  expect((await inbox()).status).toBe(200);
});

test('a refresh token that serves again and again renews each token that expires', async () => {
  sandbox.controls.setRefreshOnce(false);
  const { identityRefreshToken } = loggedUser();
  for (const _ of ['first', 'second']) {
    sandbox.controls.expireTokens('ENGINEER');
    expect((await inbox()).status).toBe(200);
  }
  expect(loggedUser().identityRefreshToken).toBe(identityRefreshToken);
});

test('when the tokens cannot be renewed the caller hears so, and the next call asks to sign in', async () => {
  sandbox.controls.expireTokens('ENGINEER');
  sandbox.controls.failRefreshes();

  expect((await inbox()).status).toBe(401);
  expect(loggedUser()).toMatchObject(SIGNED_OUT);
  expect(screen.queryByText(QUESTION)).toBeNull();

  const next = await inbox({ redirectTo: 'RmaSearch' });
  expect(await next.json()).toEqual({
    Code: 401,
    Message: 'Identity tokens not present. User must log in again.',
  });
  await userEvent.click(screen.getByText('Yes'));
  expect(navigation.navigate).toHaveBeenCalledExactlyOnceWith('Login', { routeToAfterLoginSuccess: 'RmaSearch' });
});

test.each([
  ['no answer', () => Promise.reject(new TypeError('Network request failed'))],
  ['a failure of the service', async () => new Response('{"error":"server_error"}', { status: 503 })],
  ['a page', async () => new Response('<!doctype html>')],
  ['a page that refuses', async () => new Response('<!doctype html>', { status: 401 })],
])('%s in place of new tokens ends no session: the next call renews them', async (_, answerOnce) => {
  const before = loggedUser();
  sandbox.controls.expireTokens('ENGINEER');
  const { fetch } = globalThis;
  vi.stubGlobal('fetch', (...call: Parameters<typeof fetch>) => {
    if (call[0] !== TOKEN_ADDRESS) return fetch(...call);
    vi.stubGlobal('fetch', fetch);
    return answerOnce();
  });

  expect((await inbox()).status).toBe(401);
  expect(loggedUser()).toEqual(before);
  expect(await inbox()).toMatchObject({ status: 200, session: 'renewed' });
});

test.each([
  ['signed out', true, SIGNED_OUT],
  ['signed out', false, SIGNED_OUT],
  ['gave way to another', true, { identityToken: 'theirs', identityRefreshToken: 'theirs too' }],
  ['gave way to another', false, { identityToken: 'theirs', identityRefreshToken: 'theirs too' }],
])('a renewal that ends after the user %s changes no tokens (renewed: %s)', async (_, isRenewed, tokens) => {
  sandbox.controls.expireTokens('ENGINEER');
  if (!isRenewed) sandbox.controls.failRefreshes();
  sandbox.controls.delayAnswers('/connect/token', 150);

  const call = inbox();
  await vi.waitFor(() => expect(callsTo('/v1/Notifications')).toHaveLength(1));
  store.dispatch(commonDataStateActions.resetAfterLogout());
  await store.dispatch(commonDataStateActions.setAuthToken(tokens.identityToken, tokens.identityRefreshToken));

  expect((await call).status).toBe(401);
  expect(loggedUser()).toMatchObject(tokens);
});

test.each([
  ['sends to its page', { requestParams: { method: 'POST' } }],
  ['answers with its page', { url: `${INBOX}?sentBy=O'Hare` }],
])(
  'a gateway that %s has ended the session: that reads as 401 and leads to the sign-in and back',
  async (_, options) => {
    sandbox.controls.endGatewaySession('ENGINEER');
    const action = vi.fn();

    const answer = await inbox({ ...options, goBackAction: action });

    expect(answer).toMatchObject({ status: 401, ok: false });
    expect(await answer.text()).toBe('Override: Netscaler authorization page (HTML)');
    await userEvent.click(screen.getByText('Yes'));
    expect(navigation.navigate).toHaveBeenCalledExactlyOnceWith('Login', {
      shouldRouteGoBackAfterLoginSuccess: true,
      action,
    });
  },
);

test('one question at a time, and none on the sign-in screen', async () => {
  sandbox.controls.endGatewaySession('ENGINEER');

  const answers = Promise.all([inbox(), inbox()]);
  await screen.findByText(QUESTION);
  await requestLogin(undefined, undefined, false);
  await decline();
  expect(await answers).toMatchObject([{ session: 'over' }, { session: 'over' }]);
  expect(screen.queryByText(QUESTION)).toBeNull();

  sandbox.controls.delayAnswers('/v1/Notifications', 50);
  const lateAnswer = inbox();
  store.dispatch(commonDataStateActions.updateRouteState({ routeName: 'Login', params: {}, key: 'login' }));
  expect((await lateAnswer).status).toBe(401);
  expect((await inbox()).status).toBe(401);
  expect(screen.queryByText(QUESTION)).toBeNull();
});

test('whoever declines to sign in is asked again at their next try, not by the other calls of this one', async () => {
  await aMoment();
  sandbox.controls.endGatewaySession('ENGINEER');
  const askAndDecline = async () => {
    const answer = inbox();
    await decline();
    await answer;
  };
  await askAndDecline();
  for (const _ of ['next call', 'and next']) await inbox();
  expect(screen.queryByText(QUESTION)).toBeNull();

  await aMoment();
  await askAndDecline();
  await aMoment();
});

const at = (routeName: string) =>
  store.dispatch(commonDataStateActions.updateRouteState({ routeName, params: {}, key: '' }));
const signInAnew = () => openSession(sandbox, store);

test.each([
  ['signed in has the answers', signInAnew, 200],
  ['changed their mind is told why there are none', async () => {}, 401],
  ['interrupted that of somebody else gets no answers of theirs', () => openSession(sandbox, store, 'SUPPORT'), 401],
])('whoever is back from the sign-in and has %s', async (_, doThere, status) => {
  sandbox.controls.endGatewaySession('ENGINEER');
  const answers = Promise.all([inbox(), inbox()]);
  await userEvent.click(await screen.findByText('Yes'));
  at('Login');
  await doThere();
  at('Main');
  expect(await answers).toMatchObject([{ status }, { status }]);
});

test('an answer that comes while the sign-in screen is about to open asks nobody again', async () => {
  sandbox.controls.endGatewaySession('ENGINEER');
  sandbox.controls.delayAnswers('/api/ping', 150);
  const answers = Promise.all([inbox(), inbox()]);
  await userEvent.click(await screen.findByText('Yes'));
  await new Promise((resolve) => setTimeout(resolve, 250));
  expect(screen.queryByText(QUESTION)).toBeNull();
  at('Login');
  at('Main');
  await answers;
});

test('a call that changes something is not sent again by itself after a sign-in', async () => {
  sandbox.controls.endGatewaySession('ENGINEER');
  const order = inbox({ requestParams: { method: 'POST', body: '{}' } });
  await userEvent.click(await screen.findByText('Yes'));
  at('Login');
  await signInAnew();
  at('Main');
  expect((await order).status).toBe(401);
});

test('nobody who goes back to their work while somebody else signs in orders anything in their name', async () => {
  await aMoment();
  await openSession(sandbox, store, 'SUPPORT');
  const order = inbox({ requestParams: { method: 'POST', body: '{}' } });
  await decline();
  expect((await order).status).toBe(401);
  expect(callsTo('/v1/Notifications')).toEqual([]);
  await aMoment();
});

test('a session without a refresh token lasts as long as its one token', async () => {
  await store.dispatch(commonDataStateActions.setAuthToken(loggedUser().identityToken));
  expect((await inbox()).status).toBe(200);
  sandbox.controls.expireTokens('ENGINEER');
  expect(await inbox()).toMatchObject({ status: 401, session: 'over' });
  expect(loggedUser()).toMatchObject(SIGNED_OUT);
  expect(callsTo('/connect/token')).toHaveLength(1);
});

test.each([
  ['the gateway session is over', () => sandbox.controls.endGatewaySession('ENGINEER'), 2],
  ['the tokens are gone', () => store.dispatch(commonDataStateActions.setAuthToken('', '')), 0],
  [
    'the tokens are refused',
    () => {
      sandbox.controls.expireTokens('ENGINEER');
      sandbox.controls.failRefreshes();
    },
    1,
  ],
])('a call of the app itself asks nobody to sign in when %s: one notice offers it', async (_, end, sent) => {
  const notices: PushNotification[] = [];
  registerUIAction('showPushNotification', (notice) => ({ type: 'shown', at: notices.push(notice) }));
  // This call shows that the session is alive, so its end is worth a notice.
  await inbox({ askedBy: 'app' });
  const before = callsTo('/v1/Notifications').length;
  await end();

  for (const _call of [1, 2]) expect(await inbox({ askedBy: 'app' })).toMatchObject({ status: 401, session: 'over' });

  expect(notices).toMatchObject([{ eventId: 'isConnected', message: 'Click here to log in online!' }]);
  expect(screen.queryByText(QUESTION)).toBeNull();
  expect(callsTo('/v1/Notifications')).toHaveLength(before + sent);
});

test('a page in place of JSON reaches the caller as a failure and asks to sign in', async () => {
  sandbox.controls.endGatewaySession('ENGINEER');
  const page = await Request({ url: `${config.netScaler.NETSCALER_URL}/login` });

  await expect(page.clone().json()).rejects.toThrow(SyntaxError);
  await decline();
  expect(await page.text()).toContain('<!doctype html>');
});

test('nobody is asked to sign in while the gateway knows them, or cannot be reached', async () => {
  await requestLogin();
  sandbox.controls.dropRequests('/api/ping');
  await requestLogin();

  expect(screen.queryByText(QUESTION)).toBeNull();
});

test('a call that the network fails is sent once more, as the same call', async () => {
  sandbox.controls.dropAnswers('/v1/Notifications');
  expect((await inbox()).status).toBe(200);

  const [first, second, ...others] = callsTo('/v1/Notifications');
  expect(second?.transactionId).toBe(first?.transactionId);
  expect(others).toEqual([]);
});

test('a network that fails twice gives an answer that can be read like any other', async () => {
  sandbox.controls.dropAnswers('/v1/Notifications', 5);

  const answer = await inbox();

  expect(answer).toMatchObject({ url: INBOX, status: 418, ok: false, statusText: 'Connection unavailable' });
  expect(await answer.clone().json()).toEqual({ Code: 418, Message: 'Connection unavailable' });
  expect(callsTo('/v1/Notifications')).toHaveLength(2);
});

test('offline nothing is sent and nobody is asked to sign in', async () => {
  await store.dispatch(commonDataStateActions.updateOfflineMode(true));
  await store.dispatch(commonDataStateActions.setAuthToken('', ''));

  expect(await inbox()).toMatchObject({ status: 404, statusText: 'Connection unavailable' });
  expect(callsTo('/v1/Notifications')).toEqual([]);
  expect(screen.queryByText(QUESTION)).toBeNull();
});

test('the log shows what was asked, and no secret of it', async () => {
  const written: string[] = [];
  for (const channel of ['debug', 'log', 'info', 'warn', 'error', 'dir'] as const) {
    vi.spyOn(console, channel).mockImplementation((...values: unknown[]) => {
      written.push(JSON.stringify(values));
    });
  }
  const before = loggedUser();
  const post = (headers: Record<string, string>, body: string) => ({ method: 'POST', headers, body });
  const form = { 'Content-Type': 'application/x-www-form-urlencoded', Cookie: 'NSC_TMAS=cookie-value' };

  await Request({
    url: TOKEN_ADDRESS,
    requestParams: post(form, 'grant_type=netscaler&client_id=sandbox-apps-vantor-mobile&client_secret=client-value'),
    logRequest: true,
  });
  await inbox({
    logRequest: true,
    requestParams: post({}, JSON.stringify({ pin: 'pin-value', passwd: 'word-value' })),
  });
  sandbox.controls.expireTokens('ENGINEER');
  await inbox({ logRequest: true, authorizationHeader: 'KELT_Authorization' });
  await Request({ url: `${INBOX}?access_token=link-value`, logRequest: true });
  sandbox.controls.dropRequests('/v1/Notifications', 2);
  await inbox({ logRequest: true });

  const log = written.join('\n');
  const after = loggedUser();
  expect(log).toContain(`Request on address: ${INBOX}`);
  expect(after.identityToken).not.toBe(before.identityToken);
  for (const { identityToken, identityRefreshToken } of [before, after]) {
    expect(log).not.toContain(identityToken);
    expect(log).not.toContain(identityRefreshToken);
  }
  expect(log).not.toMatch(/(cookie|client|pin|word|link)-value/);
});
