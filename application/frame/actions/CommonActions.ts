import { routeExists } from '../../../base/capabilities/routeRegistry';
import { Logger } from '../../../base/log/Logger';
import type { Navigation, RouteEntry, RouteParams } from '../../../base/navigation';
import { trackEvent } from '../../../base/statistics';
import { getInstallationId } from '../../data/databases';
import { countStoredApplications, retrieveStoredApplications } from '../../data/modules';
import { logout } from '../../signIn/azure/azureAuth';
import { notificationServices } from '../notifications';
import { logOffGateway } from './logOffGateway';

const logger = new Logger('CommonActions');

/** Replaces the whole stack; the route at `index` is shown. */
export function navigationReset(index: number, navigation: Navigation, ...routes: readonly RouteEntry[]): void {
  try {
    navigation.reset(index, routes);
  } catch (error) {
    logger.error(error);
  }
}

/** Opens the route above the home screen, or the home screen alone when there is no such route. */
export function navigateAfterLogin(navigation: Navigation, routeName?: string, params?: RouteParams): void {
  if (!routeName || routeName === 'Main' || !routeExists(routeName)) {
    navigationReset(0, navigation, { routeName: 'Main', params });
  } else {
    navigationReset(1, navigation, { routeName: 'Main' }, { routeName, params });
  }
}

/** Ends the session at the servers. The sign-in screen then clears the user from the app. */
export async function logoutRequestAction(): Promise<void> {
  const loggedOff = logOffGateway(logger);
  trackEvent({ action: 'Authentication', label: 'Logout' });
  await loggedOff;
  await logout();
}

export async function logoutRequestAndNavigateAction(navigation: Navigation): Promise<void> {
  await logoutRequestAction();
  notificationServices.vantorNotification.hideAllNotifications();
  navigation.navigate('Login', { afterLogout: true, fromLoadingScreen: false });
}

/** The beginning and the end of a text that is longer than `max` characters. */
export function shortenedText(text: string, max = -1): string {
  if (max <= 0 || !text || text.length <= max) return text;
  const side = Math.max(0, Math.floor((max - 5) / 2));
  return `${text.slice(0, side + 1)} ... ${text.slice(text.length - side)}`;
}

export const getAllAplicationIdsFromDb = async (): Promise<string[]> =>
  (await retrieveStoredApplications()).map(({ id }) => id);

/** Whether nothing was ever set up on this phone. In doubt it was: a first run clears the databases. */
export async function isFirstRun(): Promise<boolean> {
  try {
    await getInstallationId();
    return (await countStoredApplications()) === 0;
  } catch (error) {
    logger.error(error);
    return false;
  }
}

let menuSubsectionParams: RouteParams | undefined;

/**
 * Remembers with which parameters the last menu section was open.
 * Flows that end deep in a capability put that section below their last screen.
 */
export function menuSubsectionParamsForReset(params: RouteParams = {}): RouteParams | undefined {
  if (Object.keys(params).length) menuSubsectionParams = params;
  return menuSubsectionParams;
}
