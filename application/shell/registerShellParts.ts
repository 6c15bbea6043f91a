import { setShellParts } from '../../components/shellParts';
import { VtBackButton } from './header';
import { getMenuSubsectionContainerStyles, getMenuTilesContainerStyles } from './menu/styles';
import { VantorDrawerMenuContainer } from './menu/VantorDrawerMenuContainer';
import { VantorMenuSubsectionContainer } from './menu/VantorMenuSubsectionContainer';
import { VantorMenuTilesContainer } from './menu/VantorMenuTilesContainer';

/** The kit's catalogue offers the menu's containers, but the kit may not know the shell. */
export const registerShellParts = () =>
  setShellParts({
    MenuTilesContainer: VantorMenuTilesContainer,
    MenuSubsectionContainer: VantorMenuSubsectionContainer,
    DrawerMenuContainer: VantorDrawerMenuContainer,
    BackButton: VtBackButton,
    getMenuTilesContainerStyles,
    getMenuSubsectionContainerStyles,
  });
