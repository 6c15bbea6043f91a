import { t } from '../../../base/texts';
import { buildCoreDrawerItems, buildCoreTiles } from './coreMenuItems';
import type { MenuHeaderItem, MenuItem } from './MenuItem';

type Build = () => readonly MenuItem[];

/** What a capability adds to the menu. It is built when the menu is first shown, when the texts are there. */
export interface MenuContribution {
  readonly tiles?: Build;
  readonly drawer?: Build;
}

const contributions: MenuContribution[] = [];

/** Called while a capability's modules load: its entries stand before those of the core, in the order of the calls. */
export const contributeToMenu = (contribution: MenuContribution) => {
  contributions.push(contribution);
};

/** Builds at the first call; everybody shares that value, and nobody may change it. */
function once<Value>(build: () => Value): () => Value {
  let built: { readonly value: Value } | undefined;
  return () => {
    built ??= { value: build() };
    return built.value;
  };
}

export const getDynamicMainMenuItems = once<readonly MenuItem[]>(() => [
  ...contributions.flatMap(({ tiles }) => tiles?.() ?? []),
  ...buildCoreTiles(),
]);

export const getDynamicMenuItems = once<MenuItem[]>(() => contributions.flatMap(({ drawer }) => drawer?.() ?? []));

const coreMenuItems = once(buildCoreDrawerItems);

/** Adds the core's entries that the list lacks, before its way out, if it has one. */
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

/** Where developers put what only they should see for a while, behind everything else. */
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
  ...getDevMenuItems(),
]);

export const getMenuHeaderItem = once<MenuHeaderItem>(() => ({ title: t('Commons.ApplicationName'), icon: 'home' }));
