import type { MenuItem } from '../../../base/capabilities/MenuItem';
import { routeExists } from '../../../base/capabilities/routeRegistry';
import { Logger } from '../../../base/log/Logger';
import { type Navigation, routeTo } from '../../../base/navigation';
import { trackEvent } from '../../../base/statistics';
import { vantorToast } from '../../../base/utils/vantorToast';
import { askUser } from '../../../components/ModalWindow/askUser';
import { openLink } from '../../../device/links';
import { requestLaunchApp } from '../../companionApps/launcher';
import { phonePlatform } from '../../data/modules';
import { navigationReset } from '../../frame/actions/CommonActions';
import { logoutRequestAndNavigateAction } from '../../signIn/signOut';

const logger = new Logger('MenuItemOnPress');

const MAIN = { routeName: 'Main' };

// Menus from other sources may write a missing value as '' or 'undefined'.
const given = <Text extends string>(value?: Text) => (value === 'undefined' ? undefined : value || undefined);

function reportNavigationError(item: MenuItem, navigation: Navigation): void {
  askUser({
    title: 'Commons.NavigationErrorTitle',
    content: 'Commons.NavigationErrorDescription',
    onYes: () => {
      const params = {
        subject: 'Module navigation error',
        content: `Incorrect menu item: ${item.title || item.sectionTitle}\nIncorrect route: ${item.routeName}`,
        attachLogs: true,
      };
      navigationReset(1, navigation, MAIN, routeTo('FeedbackView', params));
    },
  });
}

function buildRouteAction(item: MenuItem, navigation: Navigation, fromDrawer: boolean): () => unknown {
  const routeType = given(item.routeType);
  const routeName = given(item.routeName);
  const url = given(item.url);
  const app = given(item.app);
  const supportedOs = given(item.supportedOs);
  const platform = phonePlatform();

  if (supportedOs && supportedOs !== 'both' && supportedOs !== platform) {
    return () => vantorToast.showShortToast('Device OS not supported');
  }
  if (!routeType || (routeType === 'VIEW' && routeName)) {
    if (!routeName || !routeExists(routeName)) {
      logger.warn(`Incorrect route name value: ${item.routeName}`);
      return () => reportNavigationError(item, navigation);
    }
    const route = { routeName, params: item.params };
    return fromDrawer
      ? () => navigationReset(1, navigation, MAIN, route)
      : () => navigation.navigate(routeName, item.params);
  }
  if (routeType === 'URL' && url) return () => navigation.navigate('Webview', { uri: url });
  if (routeType === 'EXTERNAL_BROWSER' && url) return () => openLink(url).catch((error) => logger.error(error));
  if (routeType === 'APP' && app && platform === 'android') {
    return () => requestLaunchApp(app).catch((error) => logger.error(error));
  }
  return () => vantorToast.showShortToast('Not supported');
}

/** Makes the function that a press of the entry calls. */
export function prepareNavigationItemOnPress(item: MenuItem, navigation: Navigation, fromDrawer = false): () => void {
  const act = buildRouteAction(item, navigation, fromDrawer);
  return () => {
    trackEvent({
      action: fromDrawer ? 'Menu item pressed' : 'Tile pressed',
      label: item.sectionTitle || item.title,
    });
    act();
  };
}

const confirmLogout = (navigation: Navigation) =>
  askUser({
    title: 'Commons.ConfirmLogoutTitle',
    content: 'Commons.ConfirmLogoutMessage',
    onYes: () => logoutRequestAndNavigateAction(navigation),
    onNo: () => logger.debug('Logout cancelled.'),
  });

/** The drawer opens these over the current screen, and the back button returns there. */
const OVER_THE_SCREEN = ['FeedbackView', 'About', 'LoggerView', 'SettingsView'];

export function prepareHamburgerNavigationItemOnPress(navigation: Navigation, item: MenuItem): void {
  const { routeAction, routeName, params } = item;
  try {
    if (routeAction) routeAction(navigation);
    else if (!routeName) return;
    else if (OVER_THE_SCREEN.includes(routeName)) navigation.navigate(routeName);
    else if (routeName === 'Login') confirmLogout(navigation);
    else if (routeName === 'Main') navigationReset(0, navigation, { routeName, params });
    else prepareNavigationItemOnPress(item, navigation, true)();
    navigation.closeDrawer();
  } catch (error) {
    logger.error(error);
  }
}
