import { Platform } from 'react-native';
import { config } from '../../../base/config';
import { cookies } from '../../../device/cookies';
import { secureStore } from '../../../device/secureStore';
import { openSessionOn, signedInPhone } from '../../../test/phone';
import { fakeNavigation } from '../../../test/session';
import { exitApplication } from '../../frame/actions/ExitApplication';
import { isAuthenticated } from '../../frame/requests/authenticated';
import { getAuthStateFromStorage } from '../azure/azureAuth';
import { KalborAuthorizer } from '../gateway';
import { logoutRequestAndNavigateAction } from '.';

const sandbox = await vi.hoisted(async () => (await import('../../../test/phone')).startOwnSandbox());
afterAll(() => sandbox.stop());

/** Requests go out as phones send them. */
vi.mock('../../../device/http/sendRequest', () => vi.importActual('../../../device/http/sendRequest.ts'));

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

test.each(['android', 'ios'] as const)(
  'at a production gateway signing out on %s ends the session, too',
  async (system) => {
    const { VANTOR_URL, NETSCALER_URL } = config.netScaler;
    const jar = await openSessionOn(system, sandbox);
    const held = jar.for(VANTOR_URL);
    vi.spyOn(Platform, 'OS', 'get').mockReturnValue(system as never);
    vi.spyOn(cookies, 'get').mockResolvedValue(Object.fromEntries(held.map((cookie) => [cookie.name, cookie])));
    expect(await isAuthenticated()).toBe(true);

    await new KalborAuthorizer(VANTOR_URL, NETSCALER_URL).logout();

    // Not only the phone has forgotten it.
    for (const cookie of held) jar.set(cookie);
    expect(await isAuthenticated()).toBe(false);
  },
);
