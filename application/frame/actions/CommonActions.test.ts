import { Route } from '../../../base/capabilities/model';
import { injectRoute } from '../../../base/capabilities/routeRegistry';
import { signedInPhone } from '../../../test/phone';
import { fakeNavigation } from '../../../test/session';
import { mongoStorage } from '../../data/access';
import { removeStoredApplications, saveApplications } from '../../data/modules';
import { isAuthenticated } from '../requests/authenticated';
import {
  isFirstRun,
  logoutRequestAndNavigateAction,
  menuSubsectionParamsForReset,
  navigateAfterLogin,
  shortenedText,
} from './CommonActions';

const sandbox = await vi.hoisted(async () => (await import('../../../test/phone')).startOwnSandbox());
afterAll(() => sandbox.stop());

test.each([
  ['RmaSearch', [1, [{ routeName: 'Main' }, { routeName: 'RmaSearch', params: { from: 'link' } }]]],
  ['NoSuchScreen', [0, [{ routeName: 'Main', params: { from: 'link' } }]]],
  [undefined, [0, [{ routeName: 'Main', params: { from: 'link' } }]]],
])('after the sign-in a wish for %s leads there, or home', (routeName, expected) => {
  injectRoute(new Route('RmaSearch', () => null));
  const navigation = fakeNavigation('Login');
  navigateAfterLogin(navigation, routeName, { from: 'link' });
  expect(navigation.reset).toHaveBeenCalledExactlyOnceWith(...expected);
});

test.each([
  [20, 'abcdefgh ... xyz0123'],
  [30, 'abcdefghijklmnopqrstuvwxyz0123'],
  [5, 'a ... '],
  [1, 'a ... '],
  [0, 'abcdefghijklmnopqrstuvwxyz0123'],
])('a text of 30 characters in %i', (max, expected) => {
  expect(shortenedText('abcdefghijklmnopqrstuvwxyz0123', max)).toBe(expected);
});

test('signing out ends the session at the gateway, then opens the sign-in', async () => {
  await signedInPhone(sandbox);
  const navigation = fakeNavigation();
  expect(await isAuthenticated()).toBe(true);

  await logoutRequestAndNavigateAction(navigation);

  expect(await isAuthenticated()).toBe(false);
  expect(navigation.navigate).toHaveBeenCalledExactlyOnceWith('Login', { afterLogout: true, fromLoadingScreen: false });
});

test('a gateway that does not answer keeps nobody from signing out', async () => {
  await signedInPhone(sandbox);
  sandbox.controls.delayAnswers('/api/ping', 3000);
  const start = Date.now();
  await logoutRequestAndNavigateAction(fakeNavigation());
  expect(Date.now() - start).toBeLessThan(1500);
});

test('only a phone that surely holds no module is on its first run', async () => {
  await removeStoredApplications();
  expect(await isFirstRun()).toBe(true);
  await saveApplications([{ id: 'a'.repeat(24) }]);
  expect(await isFirstRun()).toBe(false);

  // A first run clears the databases, with what was not sent yet.
  vi.spyOn(mongoStorage, 'count').mockRejectedValue(new Error('The disk is busy'));
  expect(await isFirstRun()).toBe(false);
});

test('the last open menu section is remembered', () => {
  expect(menuSubsectionParamsForReset()).toBeUndefined();
  menuSubsectionParamsForReset({ section: 'RMA' });
  expect(menuSubsectionParamsForReset()).toEqual({ section: 'RMA' });
});
