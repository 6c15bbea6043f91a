import type { MenuItem } from '../../../base/capabilities/MenuItem';
import { Route } from '../../../base/capabilities/model';
import { injectRoute } from '../../../base/capabilities/routeRegistry';
import type { Navigation } from '../../../base/navigation';
import { setToastHost } from '../../../base/utils/vantorToast';
import { CustomModal } from '../../../components/ModalWindow';
import { deviceInformation } from '../../../device/info';
import { prepareHamburgerNavigationItemOnPress, prepareNavigationItemOnPress } from './itemPress';

vi.mock('../../../components/ModalWindow');
vi.mock('../../../device/links', () => ({ openLink: async (url: string) => void happened.push(['browser', url]) }));
vi.mock('../../companionApps/launcher', () => ({
  requestLaunchApp: async (app: string) => void happened.push(['app', app]),
}));

let happened: unknown[][];
const navigation = {
  navigate: (...route: unknown[]) => void happened.push(['push', ...route]),
  reset: (index: number, routes: readonly { routeName: string; params?: unknown }[]) =>
    void happened.push(['reset', index, ...routes.map(({ routeName }) => routeName), routes.at(-1)?.params]),
  closeDrawer: () => true,
} as unknown as Navigation;

for (const name of ['Known', 'About', 'Login', 'Main', 'MenuSubsection']) injectRoute(new Route(name, () => null));

beforeEach(() => {
  happened = [];
  Object.assign(deviceInformation, { platform: 'android' });
  setToastHost(({ text }) => void happened.push(['toast', text]));
  vi.mocked(CustomModal).mockImplementation(({ title }) => void happened.push(['question', title]));
});

const params = { id: 1 };

test.each<[string, MenuItem, unknown[]]>([
  ['a route', { routeName: 'Known', params }, ['push', 'Known', params]],
  ['a route by its kind', { routeType: 'VIEW', routeName: 'Known' }, ['push', 'Known', undefined]],
  ['a kind written as "undefined"', { routeType: 'undefined', routeName: 'Known' }, ['push', 'Known', undefined]],
  ['a route that nobody registered', { routeName: 'Gone' }, ['question', 'Module navigation error']],
  ['a view without a route', { routeType: 'VIEW', routeName: '' }, ['toast', 'Not supported']],
  ['a page', { routeType: 'URL', url: 'https://a.example' }, ['push', 'Webview', { uri: 'https://a.example' }]],
  [
    'a page for the browser',
    { routeType: 'EXTERNAL_BROWSER', url: 'https://a.example' },
    ['browser', 'https://a.example'],
  ],
  ['a companion app', { routeType: 'APP', app: '7' }, ['app', '7']],
  ['an entry for the other system', { supportedOs: 'ios', routeName: 'Known' }, ['toast', 'Device OS not supported']],
])('a tile that names %s', (_case, item, outcome) => {
  prepareNavigationItemOnPress(item, navigation)();
  expect(happened).toEqual([outcome]);
});

test('a tile for a companion app says on iOS that it is not supported', () => {
  Object.assign(deviceInformation, { platform: 'ios' });
  prepareNavigationItemOnPress({ routeType: 'APP', app: '7' }, navigation)();
  expect(happened).toEqual([['toast', 'Not supported']]);
});

test.each<[string, MenuItem, unknown[][]]>([
  ['stands above the home screen alone', { routeName: 'Known', params }, [['reset', 1, 'Main', 'Known', params]]],
  ['opens over the screen that the user is on', { routeName: 'About', params }, [['push', 'About']]],
  ['leads home', { routeName: 'Main' }, [['reset', 0, 'Main', undefined]]],
  ['asks before it signs out', { routeName: 'Login' }, [['question', 'Confirm log out']]],
  ['runs its own action', { routeAction: ({ navigate }) => navigate('Own'), routeName: 'Login' }, [['push', 'Own']]],
  ['leads nowhere', {}, []],
])('a row of the drawer %s', (_case, item, outcomes) => {
  prepareHamburgerNavigationItemOnPress(navigation, item);
  expect(happened).toEqual(outcomes);
});
