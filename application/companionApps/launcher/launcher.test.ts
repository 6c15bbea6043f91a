import type { MockInstance } from 'vitest';
import { setNavigation } from '../../../base/holders/NavigationHolder';
import { setToastHost } from '../../../base/utils/vantorToast';
import { keyValue } from '../../../device/keyValue';
import { otherApps } from '../../../device/otherApps';
import { createStore, fakeNavigation } from '../../../test/session';
import { commonDataStateActions } from '../../frame/session';
import { authSessionData, type ExternalMobileAppConfig } from '../catalogue';
import { AppVersionStore } from '../versions';
import { requestLaunchApp } from '.';

const PACKAGE = 'com.example.app';
const app = { id: 'app', packageName: PACKAGE, nameShort: 'App', version: '2 ' } as ExternalMobileAppConfig;
const catalogue = (more: Partial<ExternalMobileAppConfig> = {}) =>
  keyValue.set('EXTERNAL_MOBILE_APPLICATIONS_CONFIG_KEY', JSON.stringify([{ ...app, ...more }]));

let start: MockInstance;
const navigation = fakeNavigation();

beforeEach(async () => {
  localStorage.clear();
  navigation.navigate.mockClear();
  start = vi.spyOn(otherApps, 'start').mockResolvedValue();
  setNavigation(navigation);
  await createStore().dispatch(commonDataStateActions.setLoggedUser({ signum: 'ENGINEER', identityToken: 'secret' }));
  await keyValue.set('installedApps', JSON.stringify({ [PACKAGE]: '1' }));
});

test.each<[string, Partial<ExternalMobileAppConfig>, object]>([
  ['nothing', {}, {}],
  ['nothing for flags that are not exactly true', { tokenPermission: 'true', sendUserSignum: 1 } as never, {}],
  [
    'the token and the user',
    { tokenPermission: true, sendUserSignum: true },
    { signum: 'ENGINEER', token_oauth2: 'secret' },
  ],
])('an app is started with %s', async (_, record, extras) => {
  const lines = vi.spyOn(console, 'log');
  await catalogue(record);
  await requestLaunchApp('app');
  expect(start.mock.calls).toEqual([[PACKAGE, extras]]);
  expect(JSON.stringify(lines.mock.calls)).not.toContain('secret');
});

const press = (name: string) =>
  [...document.querySelectorAll<HTMLElement>('dialog button')].find(({ textContent }) => textContent === name)?.click();

test.each([
  ['2', undefined, 'starts'],
  ['1', 'Yes', 'is installed anew'],
  ['3', 'No', 'starts'],
])('an app installed as version %s, with the answer %s, %s', async (installed, answer, outcome) => {
  await catalogue();
  await AppVersionStore.storeAppVersion('app', installed);
  await requestLaunchApp('app');
  expect(start).toHaveBeenCalledTimes(answer ? 0 : 1);
  if (answer) press(answer);
  await vi.waitFor(() => {
    expect(start).toHaveBeenCalledTimes(outcome === 'starts' ? 1 : 0);
    expect(navigation.navigate).toHaveBeenCalledTimes(outcome === 'starts' ? 0 : 1);
  });
});

test.each([
  ['the phone refuses to start', () => start.mockRejectedValueOnce(new Error('Gone'))],
  [
    'gets no cookies',
    () => vi.spyOn(authSessionData, 'getCookiesFromNetScaler').mockRejectedValueOnce(new Error('No cookies')),
  ],
])('an app that %s says that it could not be started', async (_, breakIt) => {
  const toast = vi.fn();
  setToastHost(toast);
  breakIt();
  await catalogue({ cookiesPermission: true });
  await requestLaunchApp('app');
  expect(toast).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ text: 'App could not be started' }));
  setToastHost(undefined);
});
