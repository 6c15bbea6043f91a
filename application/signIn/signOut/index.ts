import { Logger } from '../../../base/log/Logger';
import type { Navigation } from '../../../base/navigation';
import { trackEvent } from '../../../base/statistics';
import { notificationServices } from '../../frame/notifications';
import { logout } from '../azure/azureAuth';
import { logOffGateway } from './logOffGateway';
import { markSignedOut } from './signOutMark';

const logger = new Logger('CommonActions');

/** Ends the session at the servers. The sign-in screen then removes the user from the app. */
export async function logoutRequestAction(byUser = false): Promise<void> {
  // Store this first: if the user closes the app now, they must stay signed out.
  await markSignedOut(byUser).catch((error) => logger.error(error));
  const loggedOff = logOffGateway(logger);
  trackEvent({ action: 'Authentication', label: 'Logout' });
  await Promise.all([loggedOff, logout()]);
}

export async function logoutRequestAndNavigateAction(navigation: Navigation): Promise<void> {
  await logoutRequestAction(true);
  notificationServices.vantorNotification.hideAllNotifications();
  navigation.navigate('Login', { afterLogout: true, fromLoadingScreen: false });
}
