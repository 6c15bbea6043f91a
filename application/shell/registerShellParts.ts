import { getStore } from '../../base/holders/storeHolder';
import { setShellParts } from '../../components/shellParts';
import { tellMenuItems } from '../companionApps/offer';
import { VtBackButton } from './header';
import { getMainMenuItems } from './menu/mainMenu';
import { getMenuSubsectionContainerStyles, getMenuTilesContainerStyles } from './menu/styles';
import { VantorDrawerMenuContainer } from './menu/VantorDrawerMenuContainer';
import { VantorMenuSubsectionContainer } from './menu/VantorMenuSubsectionContainer';
import { VantorMenuTilesContainer } from './menu/VantorMenuTilesContainer';
import { visibleItems } from './menu/visibleItems';

/** Hands to the rooms below what they need of the shell, since they may not import it. */
export function registerShellParts(): void {
  tellMenuItems(() => {
    const session = getStore()?.getState().commonDataState;
    return session ? visibleItems(getMainMenuItems(), { ...session.loggedUser, ...session }) : [];
  });
  setShellParts({
    MenuTilesContainer: VantorMenuTilesContainer,
    MenuSubsectionContainer: VantorMenuSubsectionContainer,
    DrawerMenuContainer: VantorDrawerMenuContainer,
    BackButton: VtBackButton,
    getMenuTilesContainerStyles,
    getMenuSubsectionContainerStyles,
  });
}
