import { config } from '../../../base/config';
import { getDeviceId } from '../../../base/utils/deviceInfo';
import { createStore } from '../../../test/session';
import { commonDataStateActions } from '../../frame/session';
import { UserProfileService as service } from '.';

const answers: { status?: number; body?: string; headers?: Record<string, string> }[] = [];
const sent = vi.fn();

beforeEach(async () => {
  sent.mockClear();
  answers.length = 0;
  vi.stubGlobal('fetch', async (url: string, init: RequestInit) => {
    const headers = init.headers as Record<string, string>;
    sent(
      `${init.method} ${url.replace(config.USER_PROFILE_SERVICE_URL, '')}`,
      init.body && JSON.parse(`${init.body}`),
      {
        update: headers.update_login_time,
      },
    );
    const { status = 200, body = '', headers: given = { 'vantor-authenticated': 'true' } } = answers.shift() ?? {};
    return Object.defineProperty(new Response(body, { status, headers: given }), 'url', { value: url });
  });
  const store = await createStore();
  await store.dispatch(commonDataStateActions.setAuthToken('token', 'refresh'));
  store.dispatch(commonDataStateActions.updateRouteState({ routeName: 'Main', params: {}, key: '' }));
});

afterEach(() => vi.unstubAllGlobals());

const device = getDeviceId();

test.each([
  [`GET /api/device/ABC/${device}`, () => service.fetchDeviceAsync('ABC'), undefined, 'false'],
  [`GET /api/device/ABC/${device}`, () => service.fetchDeviceAsync('ABC', true), undefined, 'true'],
  [`POST /api/moduleInstance/ABC/${device}`, () => service.addModuleInstancesAsync([], 'ABC'), { modules: [] }],
  [
    `DELETE /api/moduleInstance/ABC/${device}/m1`,
    () => service.removeModuleInstanceAsync({ module: { id: 'm1' } }, 'ABC'),
  ],
  // Users choose these names freely. None may change which address is asked.
  [
    'DELETE /api/favoriteNodes/ABC/A%2FB%20%26%20Co%3F/R%231/node%201%2F2',
    () => service.deleteCustomerFavoriteNodesAsync('ABC', 'A/B & Co?', 'R#1', 'node 1/2'),
  ],
  [
    'PUT /api/lastSubmittedNodes/abc',
    () => service.setLastSubmittedNodes('C', ['n'], 'abc'),
    { customer: 'C', nodes: ['n'] },
  ],
] as [string, () => Promise<unknown>, unknown?, string?][])('sends %s', async (request, call, body, update) => {
  await call();
  expect(sent).toHaveBeenCalledExactlyOnceWith(request, body, { update });
});

test.each([
  [{ body: '{"pin":"hash"}' }, { ok: true, payload: { pin: 'hash' } }],
  [{ body: '' }, { ok: true, payload: undefined }],
  [
    { status: 500, body: 'Out of order' },
    { ok: false, error: { status: 500, message: 'Out of order' } },
  ],
  [
    { body: '{}', headers: {} },
    { ok: false, error: { status: 401, message: '401 Unauthorized.' } },
  ],
])('the answer %j becomes %j', async (answer, expected) => {
  answers.push(answer);
  expect(await service.fetchDeviceAsync('ABC')).toMatchObject(expected);
});

test('an instance without a module sends nothing and does not throw', async () => {
  expect(await service.removeModuleInstanceAsync({}, 'ABC')).toMatchObject({ ok: false });
  expect(sent).not.toHaveBeenCalled();
});
