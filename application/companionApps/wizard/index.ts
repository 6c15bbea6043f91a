import { featureOf } from '../../../base/capabilities/model';
import { lazyScreen } from '../../../base/lazyScreen';
import { paramsOf } from '../../../base/navigation';
import { t } from '../../../base/texts';
import type { ExternalMobileAppConfig } from '../catalogue';
import { appsWizardSlice } from './slice';

declare module '../../../base/navigation' {
  interface Routes {
    AppsWizard: {
      readonly appsToInstall?: readonly ExternalMobileAppConfig[];
      /** The user has pressed the app's tile, and can go back. */
      readonly launchedFromTile?: boolean;
    };
  }
}

export const AppsWizardFeature = featureOf(
  appsWizardSlice,
  lazyScreen(() => import('./AppsWizardView'), {
    navigationOptions: ({ navigation }) => ({
      title: t('AppsWizard.Title'),
      // After a sign-in the user has come from no screen, and the wizard has its own button to leave.
      ...(!paramsOf<'AppsWizard'>(navigation).launchedFromTile && {
        headerLeft: null,
        drawerLockMode: 'locked-closed',
      }),
    }),
  }),
);
