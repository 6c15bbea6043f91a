import { getNavigation } from '../../../base/holders/NavigationHolder';
import type { ExternalMobileAppConfig } from './ExternalMobileAppConfig';

const openWizard = (launchedFromTile: boolean) => (app: ExternalMobileAppConfig) =>
  getNavigation()?.navigate('AppsWizard', { launchedFromTile, appsToInstall: [app] });

export const launchForSingle = openWizard(true);
export const launchForMany = openWizard(false);
