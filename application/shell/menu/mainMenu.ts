import type { MenuContribution, MenuHeaderItem, MenuItem } from '../../../base/capabilities/MenuItem';
import { t } from '../../../base/texts';
import { buildCoreDrawerItems, buildCoreTiles } from './coreMenuItems';

const contributions: MenuContribution[] = [];

/** Called for each capability at the start. The order of the calls is the order in the menu. */
export const contributeToMenu = (contribution: MenuContribution) => {
  contributions.push(contribution);
};

const contributed = (kind: 'tiles' | 'drawer', place?: MenuContribution['place']) =>
  contributions.filter((one) => one.place === place).flatMap((one) => one[kind]?.() ?? []);

/** Calls `build` the first time only. All callers share its result, so nobody may change it. */
function once<Value>(build: () => Value): () => Value {
  let built: { readonly value: Value } | undefined;
  return () => {
    built ??= { value: build() };
    return built.value;
  };
}

export const getDynamicMainMenuItems = once<readonly MenuItem[]>(() => [
  ...contributed('tiles'),
  ...buildCoreTiles(),
  ...contributed('tiles', 'behind'),
]);

export const getDynamicMenuItems = once<MenuItem[]>(() => contributed('drawer'));

const coreMenuItems = once(buildCoreDrawerItems);

/** Adds the core's entries that the list lacks. They go before the entry that signs out, if there is one. */
export function mergeCoreMenuItems(list: MenuItem[]): MenuItem[] {
  const known = new Set(
    list.flatMap(({ routeName, subsections = [] }) => [
      routeName === 'MenuSubsection' ? undefined : routeName,
      ...subsections.map((subsection) => subsection.routeName),
    ]),
  );
  const missing = coreMenuItems().filter(({ routeName }) => !known.has(routeName));
  const logout = list.findIndex(({ routeName }) => routeName === 'Login');
  list.splice(logout < 0 ? list.length : logout, 0, ...missing);
  return list;
}

/** For entries that only developers should see for a while. They come last. */
export const getDevMainMenuItems = (): readonly MenuItem[] => [];
export const getDevMenuItems = (): readonly MenuItem[] => [];

/** The tiles of the home screen. */
export const getMainMenuItems = once<readonly MenuItem[]>(() => [
  ...getDynamicMainMenuItems(),
  ...getDevMainMenuItems(),
]);

/** The entries of the drawer. */
export const getMenuItems = once<readonly MenuItem[]>(() => [
  ...mergeCoreMenuItems(getDynamicMenuItems()),
  ...contributed('drawer', 'behind'),
  ...getDevMenuItems(),
]);

export const getMenuHeaderItem = once<MenuHeaderItem>(() => ({ title: t('Commons.ApplicationName'), icon: 'home' }));
