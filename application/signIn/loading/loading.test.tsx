import { render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { getNavigation } from '../../../base/holders/NavigationHolder';
import { SettingsService } from '../../../base/settings';
import { sliceOf } from '../../../base/store';
import { files } from '../../../device/files';
import { version } from '../../../package.json';
import { signedInPhone } from '../../../test/phone';
import { createStore, fakeNavigation } from '../../../test/session';
import { getDbDownloadTmpLocation } from '../../data/databases';
import { rollLogFile } from '../../data/deviceLog';
import { CodePushService, getDeviceId, removeStoredApplications, saveApplications } from '../../data/modules';
import { addDeviceAsync, addModuleInstancesAsync, createUserProfileAsync } from '../../data/userProfile';
import { NetInfoWrapper } from '../../frame/connectivity';
import { rootNavigation } from '../../frame/navigation/rootNavigation';
import { notificationServices } from '../../frame/notifications';
import { commonDataStateActions } from '../../frame/session';
import { saveOfflineSignum } from '../azure';
import { loginSlice } from '../login/slice';
import { markSignedOut } from '../signOut/signOutMark';
import { LoadingViewFeature } from '.';
import { Initialization } from './Initialization';

const sandbox = await vi.hoisted(async () => (await import('../../../test/phone')).startOwnSandbox());
const { controls } = sandbox;

const USER = 'SUPPORT';
const EUROPE = '5d0000000000000000000001';
const AMERICAS = '5d0000000000000000000002';

afterAll(() => sandbox.stop());

function startApp() {
  const store = createStore({
    [LoadingViewFeature.NAME]: LoadingViewFeature.reducer,
    [loginSlice.name]: loginSlice.reducer,
  });
  const navigate = vi.spyOn(rootNavigation, 'navigate').mockImplementation(() => {});
  const texts: string[] = [];
  store.subscribe(() => {
    const { infoText } = store.getState().LoadingView as { infoText: string };
    if (infoText !== texts.at(-1)) texts.push(infoText);
  });
  render(
    <Provider store={store}>
      <LoadingViewFeature.Screen navigation={fakeNavigation('LoadingView')} />
    </Provider>,
  );
  const signInOpened = () =>
    vi.waitFor(() => expect(navigate).toHaveBeenCalledWith('Login', { fromLoadingScreen: true }));
  return { store, navigate, texts, signInOpened };
}

const withoutNewerCode = () =>
  vi.spyOn(CodePushService, 'sync').mockImplementation(async (options) => options.upToDateCallback?.(false));

beforeEach(() => {
  Object.assign(navigator, { storage: { estimate: async () => ({ quota: 1e9, usage: 0 }) } });
});

test('the app starts with its settings, its connection and its module, and leads to the sign-in', async () => {
  withoutNewerCode();
  await SettingsService.updateSettings('preferences.darkTheme', false);
  const { store, texts, signInOpened } = startApp();
  await signInOpened();
  expect(texts).toEqual([
    'Checking for update',
    'Loading user settings',
    'Detecting connection type',
    'Loading active module',
  ]);
  expect(await screen.findByRole('status')).toHaveTextContent('Loading active module');
  expect(store.getState().commonDataState).toMatchObject({
    theme: 'Light',
    isOfflineMode: false,
    activeModuleId: '0'.repeat(24),
    currentModuleInfo: {
      moduleName: 'Default module',
      moduleVersion: version,
      buildVersion: version,
      buildNumber: '1',
    },
  });
  expect(getNavigation()).toBe(rootNavigation);
});

test.each([
  { who: 'nobody', comesWithForm: true },
  { who: USER, comesWithForm: false },
  { who: USER, isSignedOut: true, comesWithForm: true },
])('after $who, signed out: $isSignedOut, the sign-in comes with its form: $comesWithForm', async (phone) => {
  withoutNewerCode();
  if (phone.who === USER) await saveOfflineSignum(USER);
  if (phone.isSignedOut) await markSignedOut();
  const { store, signInOpened } = startApp();
  await signInOpened();
  expect(sliceOf(store.getState(), loginSlice).isSpinnerVisible).toBe(!phone.comesWithForm);
});

test('what an earlier run has left is deleted at the start: a log that was opened, a download that was cut off', async () => {
  withoutNewerCode();
  await rollLogFile();
  await files.write(getDbDownloadTmpLocation(USER, EUROPE), 'SQLite');
  const left = () => files.list(files.folders.temporary);
  expect(await left()).toHaveLength(2);
  await startApp().signInOpened();
  await vi.waitFor(async () => expect(await left()).toEqual([]));
});

test('the sign-in screen opens whichever step of the start fails', async () => {
  vi.spyOn(CodePushService, 'sync').mockRejectedValue(new Error('no answer'));
  vi.spyOn(SettingsService, 'getSettings').mockRejectedValue(new Error('unreadable'));
  vi.spyOn(NetInfoWrapper, 'getConnectionInfo').mockRejectedValue(new Error('unknown'));
  await startApp().signInOpened();
});

test('newer code is installed before anything else happens', async () => {
  const sync = vi.spyOn(CodePushService, 'sync').mockResolvedValue();
  const { navigate, texts } = startApp();
  await vi.waitFor(() => expect(sync).toHaveBeenCalled());
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(texts).toEqual(['Checking for update']);
  expect(navigate).not.toHaveBeenCalled();
});

describe('when the server wants new databases', () => {
  /** Signs a user in. Then the server can send its event. */
  async function atWork() {
    await controls.startAnew();
    const store = await signedInPhone(sandbox, USER);
    await createUserProfileAsync(USER, 'Ann', 'ann@example.com');
    await addDeviceAsync(USER, 'pin-hash');
    await addModuleInstancesAsync([{ id: EUROPE }, { id: AMERICAS }], USER);
    await removeStoredApplications();
    await saveApplications([{ id: EUROPE }]);
    const navigation = fakeNavigation();
    let receive = (): unknown => undefined;
    vi.spyOn(notificationServices.pushClient, 'registerPushListener').mockImplementation((_event, _press, received) => {
      receive = () => received?.({});
    });
    store.dispatch(Initialization.setUpReinitNotificationListenener(commonDataStateActions, navigation));
    return { store, navigation, receive: () => receive() };
  }

  test.each([
    { of: 'all modules', moduleIds: [undefined], opened: ['SettingsView', { initRequired: true }] },
    {
      of: 'some modules',
      moduleIds: [EUROPE, AMERICAS],
      opened: ['ModulesListScreen', { modulesToReinitialize: [EUROPE] }],
    },
  ])('of $of, the screen that fetches them opens', async ({ moduleIds, opened }) => {
    const { store, navigation, receive } = await atWork();
    for (const id of moduleIds) controls.requireNewDatabases(USER, getDeviceId(), id);
    receive();
    store.dispatch(commonDataStateActions.setUserLoggedOnline(true));
    receive();
    await vi.waitFor(() => expect(navigation.navigate.mock.calls).toEqual([opened]));
  });
});
