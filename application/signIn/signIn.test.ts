import type { Routes } from '../../base/navigation';
import type { AppStore } from '../../base/store';
import { sliceOf } from '../../base/store';
import { t } from '../../base/texts';
import { type ModalWindowState, modalWindowSlice } from '../../components/ModalWindow';
import { openDatabase } from '../../device/sqlite';
import { returnToApp } from '../../test/background';
import { askIdentityProvider, startWithoutCookies } from '../../test/phone';
import { createStore, fakeNavigation } from '../../test/session';
import { generateDbEncryptionKey, getDbDownloadLocation } from '../data/databases';
import { getAllLoggs, initLogger } from '../data/deviceLog';
import { Dispatcher } from '../data/dispatcher';
import { CodePushService, DEFAULT_APPLICATION_ID, getDefaultApplication, saveApplications } from '../data/modules';
import { addDeviceAsync, createUserProfileAsync } from '../data/userProfile';
import { checkConnectionStatus } from '../frame/connectivity';
import { commonDataStateActions } from '../frame/session';
import { saveOfflinePin } from './azure';
import { isAuthenticated, NetScalerSession } from './gateway';
import { isMaintainingSession, stopMaintainingSession } from './gateway/watchdog';
import { checkIsFirstAppRun, updateInputValue } from './login/formActions';
import { screenShown } from './login/screenShown';
import { loginSlice } from './login/slice';
import { onLogonAzureButtonPress, onReinitializeButtonPress } from './offline';
import { isAutomaticLogin } from './online';
import { cleanUpPushNotifications } from './push';
import { restartWithAutologinWhenPossible } from './restart';
import { logoutRequestAction } from './signOut';
import { hashPin } from './storedUser';

const { sandbox, choice } = await vi.hoisted(async () => ({
  sandbox: await (await import('../../test/phone')).startOwnSandbox(),
  /** What the user presses on the identity provider's page. */
  choice: { signum: 'ENGINEER' } as Record<string, string>,
}));

vi.mock('../../device/signIn', async (original) => ({
  ...(await original<object>()),
  authorize: async () => {
    const { id_token: idToken } = await askIdentityProvider(sandbox, choice);
    if (!idToken) throw new Error('The sign-in was CANCELLED');
    return { idToken: choice.forged ?? idToken };
  },
}));

const PIN = '246813579';

/** Starts the app and opens its sign-in screen. Cookies and files of the last start are still there. */
function startApp(params: Routes['Login'] = { fromLoadingScreen: true }) {
  const store = createStore({
    [loginSlice.name]: loginSlice.reducer,
    [modalWindowSlice.NAME]: modalWindowSlice.reducer,
  });
  const navigation = fakeNavigation('Login', params);
  const login = () => sliceOf(store.getState(), loginSlice);
  return {
    store,
    navigation,
    login,
    comeUp: () => store.dispatch(screenShown(navigation)),
    pressSignIn: () =>
      store.dispatch(onLogonAzureButtonPress(navigation, store.getState().commonDataState.isOfflineMode)),
  };
}

/** Stores what the first run stores on a phone. */
async function setUpPhone(store: AppStore, signum: string) {
  const pinHash = await hashPin(PIN);
  const { email } = store.getState().commonDataState.loggedUser;
  await createUserProfileAsync(signum, 'Field Engineer', email);
  await addDeviceAsync(signum, pinHash);
  await saveApplications([getDefaultApplication()]);
  const key = await generateDbEncryptionKey(signum, pinHash, DEFAULT_APPLICATION_ID);
  const path = getDbDownloadLocation(signum, DEFAULT_APPLICATION_ID);
  await (await openDatabase({ path, key, create: true })).close();
  await saveOfflinePin(PIN);
}

const goOffline = (store: AppStore) => store.dispatch(commonDataStateActions.updateOfflineMode(true));
const MAIN = [{ routeName: 'Main', params: undefined }];

beforeAll(async () => {
  await createStore().dispatch(checkConnectionStatus());
  startWithoutCookies();
  initLogger();
});
afterAll(async () => {
  cleanUpPushNotifications();
  Dispatcher.stop(true);
  stopMaintainingSession();
  await vi.waitFor(() => expect(sandbox.controls.connectedPhones()).toEqual([]));
  await sandbox.stop();
});

describe.sequential('one phone, from its first start on', () => {
  test('a new user signs in and sets the phone up', async () => {
    const app = startApp();
    await app.comeUp();
    expect(app.login()).toMatchObject({ isFirstAppRun: true, isSpinnerVisible: false, errors: [] });

    choice.cancel = 'true';
    choice.signum = '';
    await app.pressSignIn();
    expect(app.login()).toMatchObject({ isSpinnerVisible: false, errors: [], authenticationStarted: false });

    choice.signum = 'ENGINEER';
    await app.pressSignIn();
    expect(app.login().errors).toEqual([]);
    expect(app.navigation.navigate).toHaveBeenCalledExactlyOnceWith('FirstAppRunView');
    expect(await isAuthenticated()).toBe(true);
    await setUpPhone(app.store, 'ENGINEER');
  });

  test("the next morning the app signs in by itself, whatever the companion apps' services do", async () => {
    sandbox.controls.delayAnswers('/externalMobileApps', 20_000);
    const app = startApp();
    await app.comeUp();
    expect(app.login().errors).toEqual([]);
    expect(app.navigation.reset).toHaveBeenCalledExactlyOnceWith(0, MAIN);
    expect(app.store.getState().commonDataState).toMatchObject({
      isLoggedOnline: true,
      loggedUser: { signum: 'ENGINEER', firstName: 'Field' },
    });
  });

  test.each([
    [PIN, undefined],
    ['1357', 'OfflineFailed'],
    ['', 'OfflineFailed'],
  ])('without network the PIN "%s" answers %s', async (pin, key) => {
    const app = startApp();
    await goOffline(app.store);
    await app.comeUp();
    app.store.dispatch(updateInputValue('pin', pin));
    await app.pressSignIn();
    expect(app.login().errors).toEqual(key ? [t(`Login.${key}`)] : []);
    expect(app.navigation.reset.mock.calls).toEqual(key ? [] : [[0, MAIN]]);
  });

  test('after a restart by the app itself the user is signed in again, but only once', async () => {
    vi.spyOn(CodePushService, 'restartApp').mockResolvedValue();
    await restartWithAutologinWhenPossible(startApp().store.getState);
    expect(await isAutomaticLogin()).toBe(true);

    const app = startApp();
    await app.comeUp();
    expect(app.navigation.reset).toHaveBeenCalledExactlyOnceWith(0, MAIN);
    expect(await isAutomaticLogin()).toBe(false);

    // When the user later comes back to the app, nothing may sign them in again.
    app.navigation.isFocused = () => false;
    await restartWithAutologinWhenPossible(app.store.getState);
    vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 181_000 });
    returnToApp();
    vi.useRealTimers();
    await new Promise((resolve) => setTimeout(resolve, 200));
    expect(await isAutomaticLogin()).toBe(true);
    expect(app.navigation.reset).toHaveBeenCalledOnce();
  });

  test('a user who signs out and closes the app at once stays signed out, also at the gateway', async () => {
    sandbox.controls.delayAnswers('/api/ping', 1500);
    void logoutRequestAction();
    const app = startApp();
    await app.comeUp();
    expect(app.login().isSpinnerVisible).toBe(false);
    expect(app.navigation.reset).not.toHaveBeenCalled();
    await vi.waitFor(async () => expect(await isAuthenticated()).toBe(false));

    await app.pressSignIn();
    const nextMorning = startApp();
    await nextMorning.comeUp();
    expect(nextMorning.navigation.reset).toHaveBeenCalledExactlyOnceWith(0, MAIN);
  });

  test('a second user reads that the phone is not theirs, and can take it over', async () => {
    choice.signum = 'CUSTOMER';
    const app = startApp({ afterLogout: true });
    expect([Dispatcher.isActive(), isMaintainingSession()]).toEqual([true, true]);
    await app.comeUp();
    expect([Dispatcher.isActive(), isMaintainingSession()]).toEqual([false, false]);
    await vi.waitFor(() => expect(sandbox.controls.connectedPhones()).toEqual([]));
    await app.pressSignIn();
    expect(app.login()).toMatchObject({ errors: [t('Login.DeviceNotRegistered')], reinitializeVisible: true });

    const connecting = sandbox.controls.calls('/negotiate').length;
    const answer = async (text: string) => {
      await app.store.dispatch(onReinitializeButtonPress(app.navigation));
      const { buttons = [] } = app.store.getState()[modalWindowSlice.NAME] as ModalWindowState;
      buttons.find((button) => button.text === text)?.onPress?.({} as never);
    };
    await answer('No');
    expect(app.login()).toMatchObject({ reinitializeVisible: true, isFirstAppRun: false });
    app.store.dispatch(commonDataStateActions.updateTheme(false));
    await answer('Yes');
    await vi.waitFor(() => expect(app.navigation.navigate).toHaveBeenCalledExactlyOnceWith('FirstAppRunView'));
    expect(app.login()).toMatchObject({ errors: [], isFirstAppRun: true });
    expect(app.store.getState().commonDataState.theme, 'as the settings have it again').toBe('Dark');
    await vi.waitFor(() => expect(sandbox.controls.connectedPhones()).toEqual(['CUSTOMER']));
    expect(sandbox.controls.calls('/negotiate').slice(connecting)).toMatchObject([{ signum: 'CUSTOMER' }]);
    expect(Dispatcher.isActive()).toBe(false);
  });

  test('on a phone that is not set up yet, a user without network reads so', async () => {
    const app = startApp();
    await app.store.dispatch(checkIsFirstAppRun());
    await goOffline(app.store);
    await app.pressSignIn();
    expect(app.login().errors).toEqual([t('Login.NotInitialized')]);
  });
});

test('the device log, which support gets to read, holds no secrets', async () => {
  const log = JSON.stringify(await getAllLoggs());
  expect(log).toContain('Performing automatic sign in');
  expect(log).toContain('Offline sign in, login: ENGINEER, signum: ENGINEER');
  // Tokens, the PIN and its hash.
  expect(log).not.toMatch(/eyJ|246813579|\$2a\$/);
});

test('when the network goes after the gateway has found a session, the user gets the form', async () => {
  const app = startApp();
  vi.spyOn(NetScalerSession.prototype, 'checkIsAuthenticated').mockImplementation(async () => {
    await goOffline(app.store);
    return { isAuthenticated: true };
  });
  await app.comeUp();
  expect(app.login()).toMatchObject({ isSpinnerVisible: false, errors: [], inputs: { pin: { isEnabled: true } } });
});

test('when the gateway does not answer, the user gets the form', async () => {
  vi.spyOn(NetScalerSession.prototype, 'checkIsAuthenticated').mockReturnValue(new Promise(() => {}));
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  const app = startApp();
  const cameUp = app.comeUp();
  expect(app.login().isSpinnerVisible).toBe(true);
  await vi.advanceTimersByTimeAsync(10_000);
  vi.useRealTimers();
  await cameUp;
  expect(app.login().isSpinnerVisible).toBe(false);
});

test.each([
  ['refuses the token', 'TokenExchangeError', false, () => Object.assign(choice, { forged: 'nonsense' })],
  ['cannot be reached', 'NetworkError', true, () => sandbox.controls.dropRequests('/openid/cookies')],
  ['is being mended', 'TokenExchangeError', true, () => sandbox.controls.answerOnTheWay('/openid/cookies', 200)],
  ['is busy', 'TokenExchangeError', true, () => sandbox.controls.refuseRequests('/openid/cookies', 429, 'Busy')],
] as const)(
  'when the gateway %s, the user reads %s; is the PIN offered: %s',
  async (_, key, isPinOffered, accident) => {
    const app = startApp();
    accident();
    await app.pressSignIn();
    await vi.waitFor(() => expect(app.login()).toMatchObject({ errors: [t(`Login.${key}`)], isPinOffered }));
    expect(app.login().isSpinnerVisible).toBe(false);
  },
);
