import type { MenuItem } from '../../../base/capabilities/MenuItem';
import { filterMenuItems, getMenuItems } from '.';
import { mergeCoreMenuItems } from './mainMenu';
import { buildTileRows } from './tiles';

const SUPPORT = 'idm-7b1e05c8ae2f';
const routes = (items: readonly MenuItem[]) => items.map(({ routeName }) => routeName);

test('only the people who look after the app see its tools in the drawer', () => {
  expect(filterMenuItems(getMenuItems(), ['idm-000000000000'], 'internal')).toHaveLength(7);
  expect(filterMenuItems(getMenuItems(), [SUPPORT], 'internal')).toHaveLength(10);
});

test.each<[string, Partial<MenuItem>, boolean]>([
  ['without any restriction', {}, true],
  ['for both kinds of user', { userType: 'both' }, true],
  ['for the other kind of user', { userType: 'internal' }, false],
  ['for a group of the user', { idmGroups: ['a', 'b'] }, true],
  ['for another group', { idmGroups: ['c'] }, false],
  ['for no group at all', { idmGroups: [] }, true],
  ['whose groups say "undefined"', { idmGroups: 'undefined' }, true],
])('an entry %s, at every level', (_case, restriction, isSeen) => {
  const entry = { title: 'entry', ...restriction };
  const menu = [{ title: 'section', subsections: [{ title: 'subsection', items: [entry] }, entry] }, entry];
  const [section, ...others] = filterMenuItems(menu, ['b'], 'external');
  expect(section?.subsections?.[0]?.items).toHaveLength(isSeen ? 1 : 0);
  expect(section?.subsections).toHaveLength(isSeen ? 2 : 1);
  expect(others).toHaveLength(isSeen ? 1 : 0);
});

test('the core adds the entries that the capabilities did not bring, before the one that signs out', () => {
  const menu = mergeCoreMenuItems([
    { routeName: 'MenuSubsection', subsections: [{ routeName: 'SettingsView' }] },
    { routeName: 'Login' },
    { routeName: 'About' },
  ]);
  expect(routes(menu)).toEqual([
    'MenuSubsection',
    'PushNotificationsScreen',
    'ModulesListScreen',
    'MenuSubsection',
    'FeedbackView',
    'LoggerView',
    'LanguageExportScreen',
    'VectorIconsViewerScreen',
    'Login',
    'About',
  ]);
});

test('the entries of the capabilities come before those of the core', async () => {
  vi.resetModules();
  const menu = await import('.');
  menu.contributeToMenu({
    tiles: () => [{ routeName: 'RmaSearch' }],
    drawer: () => [{ routeName: 'RmaSearch' }, { routeName: 'About' }],
  });
  expect(routes(menu.getMainMenuItems())).toEqual(['RmaSearch', 'MenuSubsection', 'ModulesListScreen', 'About']);
  expect(routes(menu.getMenuItems()).slice(0, 3)).toEqual(['RmaSearch', 'About', 'PushNotificationsScreen']);
  expect(menu.getMenuItems()).toHaveLength(11);
  expect(menu.getMenuItems()).toBe(menu.getMenuItems());
});

test('on the home screen, subsections with a tile of their own replace their section', () => {
  const section: MenuItem = {
    sectionTitle: 'RMA',
    sectionIcon: 'box',
    subsections: [
      { title: 'My RMAs', routeName: 'MyRmas', mainScreen: true },
      { title: 'Hidden', routeName: 'Hidden' },
      { title: 'New RMA', routeName: 'NewRma', mainScreen: true },
    ],
  };
  const rows = buildTileRows([section, { sectionTitle: 'About' }], 2);
  expect(rows.map(({ items }) => items.map(({ sectionTitle }) => sectionTitle))).toEqual([
    ['My RMAs', 'New RMA'],
    ['About'],
  ]);
  expect(rows[0]?.items[1]).toMatchObject({ routeName: 'NewRma', sectionIcon: 'box' });
});
