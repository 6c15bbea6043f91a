import { config } from '../../base/config';
import { setNavigation } from '../../base/holders/NavigationHolder';
import { setToastHost } from '../../base/utils/vantorToast';
import { keyValue } from '../../device/keyValue';
import { createStore, fakeNavigation } from '../../test/session';
import { rootNavigation } from '../frame/navigation/rootNavigation';
import { commonDataStateActions } from '../frame/session';
import {
  type ExternalMobileAppConfig,
  fetchExternalMobileApps,
  getAppConfigById,
  getAppConfigByPackageName,
  getExternalMobileApps,
  initIntegrationManager,
} from './catalogue';
import { getExtras, requestLaunchApp } from './launcher';

const KEY = 'EXTERNAL_MOBILE_APPLICATIONS_CONFIG_KEY';
const { VANTOR_URL, NETSCALER_URL } = config.netScaler;
const OWN_GATEWAY = 'https://gateway.example.com';

const jar: Readonly<Record<string, Record<string, { value: string }>>> = vi.hoisted(() => ({}));
vi.mock('../../device/cookies', () => ({ cookies: { get: async (url: string) => jar[url] ?? {} } }));
Object.assign(jar, {
  [VANTOR_URL]: { NSC_TMAA: { value: 'a' }, NSC_TMAS: { value: 's' } },
  [NETSCALER_URL]: { NSC_AAAC: { value: 'c' } },
  [OWN_GATEWAY]: { NSC_TMAS: { value: 'own' } },
});

const app = (id: string) => ({ id, packageName: `com.example.${id}` }) as ExternalMobileAppConfig;
const stored = [app('one'), app('two')];

const store = createStore();
const answer = (body: string, status = 200, authenticated = 'true') =>
  vi.stubGlobal('fetch', async (url: string) =>
    Object.defineProperty(new Response(body, { status, headers: { 'vantor-authenticated': authenticated } }), 'url', {
      value: url,
    }),
  );

// An older version has stored the nulls that came from the service.
beforeEach(() => keyValue.set(KEY, JSON.stringify(stored.map((one) => ({ ...one, customConfig: null })))));
afterEach(() => vi.unstubAllGlobals());

test.each<[string, Parameters<typeof answer>, object, readonly ExternalMobileAppConfig[]]>([
  ['a new list', ['[{"id":"new"}]'], { ok: true }, [{ id: 'new' } as ExternalMobileAppConfig]],
  ['an empty list', ['[]'], { ok: true }, []],
  ['no JSON', ['<html>'], { ok: false, payload: undefined }, stored],
  ['no list', ['{"id":"new"}'], { ok: true }, stored],
  ['a refusal', ['Down', 503], { ok: false, error: { status: 503, message: 'Down' } }, stored],
  [
    "the gateway's own page",
    ['[]', 200, 'TRUE'],
    { ok: false, error: { status: 401, message: '401 Unauthorized.' } },
    stored,
  ],
])('%s from the service', async (_, given, response, kept) => {
  answer(...given);
  expect(await fetchExternalMobileApps()).toMatchObject(response);
  await initIntegrationManager();
  expect(await getExternalMobileApps()).toEqual(kept);
});

test('an app is found by its id and by its package', async () => {
  expect(await getAppConfigById('two')).toEqual(stored[1]);
  expect(await getAppConfigByPackageName('com.example.one')).toEqual(stored[0]);
  expect(await getAppConfigByPackageName('one')).toBeUndefined();
});

const cookies = { cookie_nsc_tmaa: 'a', cookie_nsc_tmas: 's', cookie_nsc_aaac: 'c' };
const token = { token_oauth2: 'token' };

test.each<[string, Partial<ExternalMobileAppConfig> | undefined, object]>([
  ['nothing secret without a record', undefined, {}],
  ['what the record permits', { cookiesPermission: true }, cookies],
  ['all of it', { cookiesPermission: true, tokenPermission: true }, { ...cookies, ...token }],
  ['nothing for a flag that is not exactly true', { tokenPermission: 'true' as never }, {}],
  [
    'the cookies of its own gateway',
    { cookiesPermission: true, customConfig: { customNetscaler: OWN_GATEWAY } },
    { cookie_nsc_tmaa: '', cookie_nsc_tmas: 'own' },
  ],
])('a companion app that asks for everything gets %s', async (_, record, more) => {
  await store.dispatch(commonDataStateActions.setLoggedUser({ signum: 'ENGINEER', identityToken: 'token' }));
  expect(await getExtras(true, 'true', record)).toEqual({ offline_mode: true, signum: 'ENGINEER', ...more });
  expect(await getExtras(undefined, false, record)).toEqual({ offline_mode: true, signum: 'ENGINEER' });
});

const LOADING = 'Loading data';

test.each<[string, string, string, string, readonly string[]]>([
  ['is installed', 'two', 'Main', 'the wizard', []],
  ['did not come at the sign-in is fetched', 'new', 'Main', 'the wizard', [LOADING]],
  ['comes when the user has gone elsewhere opens nothing', 'new', 'RmaSearch', 'nothing', [LOADING]],
  ['nobody knows opens nothing', '?', 'Main', 'nothing', [LOADING, 'Config not found for that application']],
])('a pressed app that %s', async (_, id, isThenOn, opened, read) => {
  const navigation = fakeNavigation();
  setNavigation(navigation);
  const toast = vi.fn();
  setToastHost(toast);
  let key = 'Main';
  vi.spyOn(rootNavigation, 'state', 'get').mockImplementation(() => ({ routeName: key, params: {}, key }));
  answer(JSON.stringify([app('new')]));
  const { fetch } = globalThis;
  vi.stubGlobal('fetch', async (url: string) => {
    const fetched = await fetch(url);
    key = isThenOn;
    return fetched;
  });
  await requestLaunchApp(id);
  const toWizard = ['AppsWizard', { launchedFromTile: true, appsToInstall: [app(id)] }];
  expect(navigation.navigate.mock.calls).toEqual(opened === 'the wizard' ? [toWizard] : []);
  expect(toast.mock.calls.map(([{ text }]) => text)).toEqual(read);
  setToastHost(undefined);
});

test('a pressed app says why it cannot be opened while the catalogue cannot be had', async () => {
  const toast = vi.fn();
  setToastHost(toast);
  answer('Busy', 503);
  await requestLaunchApp('new');
  expect(toast).toHaveBeenLastCalledWith(
    expect.objectContaining({ text: expect.stringMatching(/try to open it later/) }),
  );
  setToastHost(undefined);
});
