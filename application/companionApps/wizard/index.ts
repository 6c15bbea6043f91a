import { featureOf } from '../../../base/capabilities/model';
import { lazyScreen } from '../../../base/lazyScreen';
import { t } from '../../../base/texts';
import { appsWizardSlice } from './slice';

export const AppsWizardFeature = featureOf(
  appsWizardSlice,
  lazyScreen(() => import('./AppsWizardView'), {
    navigationOptions: ({ navigation }) => ({
      title: t('AppsWizard.Title'),
      // After a sign-in there is no screen to go back to, and the wizard has its own button to leave.
      ...(!navigation.getParam('launchedFromTile', false) && { headerLeft: null, drawerLockMode: 'locked-closed' }),
    }),
  }),
);
