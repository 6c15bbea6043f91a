export type { MenuHeaderItem, MenuItem, MenuRouteType } from '../../../base/capabilities/MenuItem';
export { filterMenuItems } from './filterMenuItems';
export { contributeToMenu, getMainMenuItems, getMenuHeaderItem, getMenuItems } from './mainMenu';
export { menuSection } from './menuSection';
export { translateOrDefault } from './translateOrDefault';
export { CONTENT_DESCRIPTION, VantorDrawerMenuContainer } from './VantorDrawerMenuContainer';
