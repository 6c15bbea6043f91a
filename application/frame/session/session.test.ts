import type { LoggedUser } from '../../../base/session';
import type { AppStore } from '../../../base/store';
import { createStore, fakeNavigation } from '../../../test/session';
import { commonDataStateActions as actions } from '.';

let store: AppStore;
const session = () => store.getState().commonDataState;

beforeEach(() => {
  store = createStore();
});

const FIRST: Partial<LoggedUser> = {
  signum: 'FIRST',
  email: 'first@example.com',
  phone: '1',
  pin: 'hash',
  identityToken: 'token',
  idmGroups: ['group'],
};

test.each<[string, Partial<LoggedUser> & { region?: string }, Partial<LoggedUser>]>([
  ['keeps what the news leave out', { email: '', phone: '2', region: 'EMEA' }, { ...FIRST, phone: '2' }],
  [
    'passes nothing personal on to another user',
    { signum: 'SECOND', email: 'second@example.com' },
    { signum: 'SECOND', email: 'second@example.com', phone: '', pin: '', identityToken: 'token', idmGroups: ['group'] },
  ],
])('the user record %s', async (_, news, expected) => {
  await store.dispatch(actions.setLoggedUser(FIRST));
  await store.dispatch(actions.setLoggedUser(news));

  expect(session().loggedUser).toMatchObject(expected);
  expect(session().loggedUser).not.toHaveProperty('region');
});

test('an online sign-in outlives the network, and only signing out ends it', () => {
  store.dispatch(actions.setUserLoggedOnline(true));
  store.dispatch(actions.setUserLoggedOnline(false));
  expect(session()).toMatchObject({ isLoggedOnline: false, isLoggedOffline: true });

  store.dispatch(actions.setActiveModuleId('module'));
  store.dispatch(actions.resetAfterLogout());
  expect(session()).toMatchObject({ isLoggedOffline: false, activeModuleId: 'module', loggedUser: { signum: '' } });
});

test('a choice by sign-in state hands over the user, when there is one', async () => {
  const ways = [
    (user?: LoggedUser) => ['online', user?.signum],
    (user?: LoggedUser) => ['offline', user?.signum],
  ] as const;

  expect(store.dispatch(actions.isLoggedOnline(...ways))).toEqual(['offline', undefined]);
  await store.dispatch(actions.setLoggedUser(FIRST));
  expect(store.dispatch(actions.isLoggedOnline(...ways))).toEqual(['offline', 'FIRST']);
  expect(store.dispatch(actions.setUserLoggedOnline(true, ...ways))).toEqual(['online', 'FIRST']);
  expect(store.dispatch(actions.isLoggedOnline())).toBeUndefined();
});

test('nobody is told of a connection that stayed the same', () => {
  const before = store.getState();
  store.dispatch(actions.updateOfflineMode(false));
  expect(store.getState()).toBe(before);
});

describe('the back key', () => {
  const press = () => document.dispatchEvent(new Event('hardwareBackPress'));
  const at = (routeName: string, params = {}) =>
    store.dispatch(actions.updateRouteState({ routeName, params, key: 'the-key' }));
  const isClosed = () => document.body.textContent?.includes('The app is closed') ?? false;

  test('goes back one screen, and from the settings home', async () => {
    const [old, navigation] = [fakeNavigation(), fakeNavigation()];
    await store.dispatch(actions.phisicalBackButtonAction(old));
    await store.dispatch(actions.phisicalBackButtonAction(navigation));

    at('RmaSearch');
    press();
    expect(navigation.goBack).toHaveBeenCalledExactlyOnceWith('the-key');
    at('SettingsView');
    press();
    expect(navigation.reset).toHaveBeenCalledExactlyOnceWith(0, [{ routeName: 'Main' }]);
    expect(old.goBack).not.toHaveBeenCalled();
    expect(isClosed()).toBe(false);
  });

  test.each([
    [{ shouldRouteGoBackAfterLoginSuccess: true }, true],
    [{ shouldRouteGoBackAfterLoginSuccess: true, afterLogout: true }, false],
    [{ shouldRouteGoBackAfterLoginSuccess: true, fromLoadingScreen: true }, false],
  ])('leads from a sign-in opened with %o back to the work: %s', async (params, isBack) => {
    const navigation = fakeNavigation();
    await store.dispatch(actions.phisicalBackButtonAction(navigation));
    at('Login', params);
    press();
    expect(navigation.goBack).toHaveBeenCalledTimes(isBack ? 1 : 0);
  });

  test('closes the app from the sign-in, and where it cannot go back', async () => {
    const navigation = fakeNavigation();
    navigation.goBack.mockImplementation(() => {
      throw new Error('No such screen');
    });
    await store.dispatch(actions.phisicalBackButtonAction(navigation));

    for (const route of ['Login', 'RmaSearch']) {
      document.body.replaceChildren();
      at(route);
      press();
      await vi.waitFor(() => expect(isClosed()).toBe(true));
    }
  });
});

test('a menu entry opens its screen only when another one is shown', async () => {
  const navigation = fakeNavigation();
  const about = { routeName: 'About', params: { from: 'menu' } };
  await store.dispatch(actions.navigateIfNotCurrent(navigation, about));
  expect(navigation.navigate).toHaveBeenCalledExactlyOnceWith('About', { from: 'menu' });

  store.dispatch(actions.updateRouteState({ ...about, key: 'about' }));
  await store.dispatch(actions.navigateIfNotCurrent(navigation, about));
  expect(navigation.reset).not.toHaveBeenCalled();
  await store.dispatch(actions.navigateIfNotCurrent(navigation, about, true));
  expect(navigation.reset).toHaveBeenCalledExactlyOnceWith(1, [{ routeName: 'Main' }, about]);
  expect(navigation.navigate).toHaveBeenCalledOnce();
});
