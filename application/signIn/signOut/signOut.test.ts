import { secureStore } from '../../../device/secureStore';
import { signedInPhone } from '../../../test/phone';
import { fakeNavigation } from '../../../test/session';
import { exitApplication } from '../../frame/actions/ExitApplication';
import { isAuthenticated } from '../../frame/requests/authenticated';
import { getAuthStateFromStorage } from '../azure/azureAuth';
import { logoutRequestAndNavigateAction } from '.';

const sandbox = await vi.hoisted(async () => (await import('../../../test/phone')).startOwnSandbox());
afterAll(() => sandbox.stop());

test('signing out ends the session at the gateway, then opens the sign-in', async () => {
  await signedInPhone(sandbox);
  const navigation = fakeNavigation();
  expect(await isAuthenticated()).toBe(true);
  await secureStore.set('AZURE_AUTH_STATE', JSON.stringify({ idToken: 'theirs' }));

  await logoutRequestAndNavigateAction(navigation);

  expect(await isAuthenticated()).toBe(false);
  expect(await getAuthStateFromStorage()).toBe('');
  expect(navigation.navigate).toHaveBeenCalledExactlyOnceWith('Login', { afterLogout: true, fromLoadingScreen: false });
});

test('a gateway that does not answer keeps nobody from signing out', async () => {
  await signedInPhone(sandbox);
  sandbox.controls.delayAnswers('/api/ping', 3000);
  const start = Date.now();
  await logoutRequestAndNavigateAction(fakeNavigation());
  expect(Date.now() - start).toBeLessThan(1500);
});

test('closing the app ends the session at the gateway too', async () => {
  await signedInPhone(sandbox);
  expect(await isAuthenticated()).toBe(true);
  await exitApplication();
  await vi.waitFor(async () => expect(await isAuthenticated()).toBe(false), 5000);
});
