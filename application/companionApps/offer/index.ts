import type { Navigation } from '../../../base/navigation';
import type { ExternalMobileAppConfig } from '../catalogue';

export { tellMenuItems } from './menuApps';

/** The companion apps to offer after a sign-in, or nothing when there are none. */
export const getExternalMobileAppsToInstall = async (): Promise<readonly ExternalMobileAppConfig[] | undefined> =>
  (await import('./offeredApps')).getExternalMobileAppsToInstall();

export const navigateToWizard = (navigation: Navigation, appsToInstall: readonly ExternalMobileAppConfig[]): void =>
  navigation.navigate('AppsWizard', { appsToInstall });

/** Opens a new session for this app if it has a gateway of its own. Never rejects. */
export const prepareCookiesOf = async (app: ExternalMobileAppConfig): Promise<void> =>
  (await import('./prepareExternalAppsCookies')).prepareCookiesOf(app);

/** Does so for all companion apps. Never rejects. */
export const prepareExternalAppsCookies = async (): Promise<void> =>
  (await import('./prepareExternalAppsCookies')).prepareExternalAppsCookies();
