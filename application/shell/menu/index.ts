export { filterMenuItems } from './filterMenuItems';
export type { MenuHeaderItem, MenuItem, MenuRouteType } from './MenuItem';
export { contributeToMenu, getMainMenuItems, getMenuHeaderItem, getMenuItems, type MenuContribution } from './mainMenu';
export { translateOrDefault } from './translateOrDefault';
export { CONTENT_DESCRIPTION, VantorDrawerMenuContainer } from './VantorDrawerMenuContainer';
