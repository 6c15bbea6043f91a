import type { Navigation } from '../../../base/navigation';
import type { ExternalMobileAppConfig } from '../catalogue';

/** The companion apps to offer after a sign-in. None so far: the app cannot install them yet. */
export const getExternalMobileAppsToInstall = async (): Promise<readonly ExternalMobileAppConfig[] | undefined> =>
  undefined;

export const navigateToWizard = (navigation: Navigation, appsToInstall: readonly ExternalMobileAppConfig[]): void =>
  navigation.navigate('AppsWizard', { appsToInstall });

/** Renews the sessions at the companion apps' own gateways. None so far: the app does not start them yet. */
export const prepareExternalAppsCookies = async (): Promise<void> => {};
