import type { MenuItem } from '../../../base/capabilities/MenuItem';
import { config } from '../../../base/config';
import { deviceInformation } from '../../../device/info';
import { keyValue } from '../../../device/keyValue';
import { signedInPhone } from '../../../test/phone';
import { commonDataStateActions } from '../../frame/session';
import { type ExternalMobileAppConfig, getExternalMobileApps, initIntegrationManager } from '../catalogue';
import { EQuorinLogic, getApkDownloadUrlData, QuorinLogic } from '../editions';
import { requestLaunchApp } from '../launcher';
import { appsIntegrationApi } from '../manager';
import { prepareCookiesOf, prepareExternalAppsCookies, tellMenuItems } from '.';
import { getExternalMobileAppsToInstall } from './offeredApps';

const sandbox = await vi.hoisted(async () => (await import('../../../test/phone')).startOwnSandbox());
const { controls } = sandbox;
afterAll(() => sandbox.stop());

const ENGINEERS = 'idm-0e0000000001';
const [PHOTOS, CABLES, SAFETY, QUORIN, EQUORIN, BATTERIES] = config.companionApps.map(({ id }) => id);

let apps: readonly ExternalMobileAppConfig[];
const app = (id?: string) => apps.find((one) => one.id === id) as ExternalMobileAppConfig;
const names = (list: readonly ExternalMobileAppConfig[] = []) => list.map(({ nameShort }) => nameShort);
const entry = (id?: string): MenuItem => ({ routeType: 'APP', app: id });
const install = (...ids: (string | undefined)[]) =>
  keyValue.set('installedApps', JSON.stringify(Object.fromEntries(ids.map((id) => [app(id).packageName, '1']))));

beforeEach(async () => {
  localStorage.clear();
  await controls.startAnew();
  const store = await signedInPhone(sandbox);
  await store.dispatch(commonDataStateActions.setUserIdmGroups([ENGINEERS]));
  await initIntegrationManager();
  apps = await getExternalMobileApps();
  tellMenuItems(() => [
    { subsections: [entry(BATTERIES), entry(CABLES)] },
    entry(QUORIN),
    entry(SAFETY),
    entry(CABLES),
    entry('?'),
  ]);
});
afterEach(() => void Object.assign(deviceInformation, { platform: 'web' }));

test('the catalogue of the sandbox has every app of the menu', () => {
  expect(apps.map(({ id }) => id)).toEqual(config.companionApps.map(({ id }) => id));
});

test.each<[string, () => unknown, readonly string[]]>([
  ['every missing app, in the order of the menu', () => {}, ['Battery log', 'Cable check', 'QUORIN', 'Tower safety']],
  ['no app that is installed', () => install(CABLES), ['Battery log', 'QUORIN', 'Tower safety']],
  ['no second edition of an app', () => install(EQUORIN), ['Battery log', 'Cable check', 'Tower safety']],
  ['nothing when no app is missing', () => install(CABLES, QUORIN, SAFETY, BATTERIES), []],
  ['nothing when they want no more offers', () => keyValue.set('WizardDoNotShowAgain', 'true'), []],
  ['nothing on an iPhone', () => Object.assign(deviceInformation, { platform: 'ios' }), []],
])('after a sign-in the user is offered %s', async (_, arrange, offered) => {
  await arrange();
  expect(names(await getExternalMobileAppsToInstall())).toEqual(offered);
});

test('apps with a gateway of their own get a session there, even when that fails for others', async () => {
  tellMenuItems(() => [entry(BATTERIES), entry(QUORIN)]);
  const dead = { ...app(QUORIN), customConfig: { customNetscaler: 'http://localhost:1' } };
  await keyValue.set('EXTERNAL_MOBILE_APPLICATIONS_CONFIG_KEY', JSON.stringify([dead, app(BATTERIES)]));
  await Promise.all([prepareExternalAppsCookies(), prepareCookiesOf(app(BATTERIES))]);
  expect(controls.companionSessions()).toEqual(['/batteries ENGINEER']);
  await prepareExternalAppsCookies();
  expect(controls.companionSessions()).toHaveLength(1);
});

test('an app whose record did not come at the sign-in gets its session when it is pressed', async () => {
  await keyValue.set('EXTERNAL_MOBILE_APPLICATIONS_CONFIG_KEY', '[]');
  await requestLaunchApp(String(BATTERIES));
  expect(controls.companionSessions()).toEqual(['/batteries ENGINEER']);
});

test('the app reaches the portal through the gateway, and gets an address that works', async () => {
  const found = await getApkDownloadUrlData(app(QUORIN));
  expect(found).toMatchObject({ version: '1.0.0', nameShort: 'QUORIN', fileName: 'QUORIN.apk' });
  expect((await fetch(String(found.apkFileDownloadUrl))).status).toBe(200);

  controls.endGatewaySession();
  controls.endCompanionSessions();
  expect(await QuorinLogic.validate(app(QUORIN))).toEqual({
    isOk: false,
    error: { status: 200, message: 'Undefined status code description' },
  });
});

const END_USER = 'End user should be on project with QUORIN mobile version 18.2.0+!';
const CONFIGURATION = 'Configuration or resource error. Please contact system administrator.';

const refusedAtPortal = (step: 'token' | 'package', id?: string) => () => {
  controls.refuseAtPortal(step, 404);
  return app(id);
};

test.each<[string, () => Partial<ExternalMobileAppConfig>, string | undefined]>([
  ['accepts one that can be downloaded', () => app(CABLES), undefined],
  [
    'accepts one whose address takes its time',
    () => {
      controls.delayAnswers('/packages/', 3000);
      return app(CABLES);
    },
    undefined,
  ],
  ['refuses one without a name', () => ({ ...app(CABLES), nameLong: '' }), CONFIGURATION],
  [
    'refuses one whose package is gone',
    () => ({ ...app(CABLES), apkFileDownloadUrl: `${sandbox.address}/packages/no.apk` }),
    CONFIGURATION,
  ],
  ['accepts one that needs no check', () => ({ customConfig: { skipSourceValidation: true } }), undefined],
  ['accepts one from the store', () => app(PHOTOS), undefined],
  ['accepts one with an edition for the user', () => app(SAFETY), undefined],
  [
    'refuses one without an edition for the user',
    () => ({ customConfig: { idmGroupsApkMap: { other: 'https://a' } } }),
    'User does not have proper IDM role.',
  ],
  ['accepts one whose portal knows the user', () => app(EQUORIN), undefined],
  ['refuses one whose portal gives no token', refusedAtPortal('token', QUORIN), END_USER],
  ['refuses one whose portal gives no package', refusedAtPortal('package', EQUORIN), END_USER],
])('the check of apps before their installation %s', async (_, arrange, refusal) => {
  const given = arrange() as ExternalMobileAppConfig;
  const onInvalid = vi.fn();
  expect(await appsIntegrationApi.AppsValidators.removeInvalidApps([given], onInvalid)).toEqual(refusal ? [] : [given]);
  expect(onInvalid.mock.calls).toEqual(refusal ? [[given, refusal]] : []);
});

test('while one edition is installed the other cannot be, and the user reads why', async () => {
  await install(QUORIN);
  expect(await QuorinLogic.checkForException()).toBe(false);
  expect(await EQuorinLogic.checkForException()).toBe(true);
  expect(document.querySelector('dialog')).toHaveTextContent('please uninstall QUORIN');
});
