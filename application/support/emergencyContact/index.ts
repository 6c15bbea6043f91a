import { featureOf } from '../../../base/capabilities/model';
import { lazyScreen } from '../../../base/lazyScreen';
import { trackScreenTitle } from '../../../base/statistics';
import { emergencyContactSlice } from './slice';

export const EmergencyContactFeature = featureOf(
  emergencyContactSlice,
  lazyScreen(() => import('./EmergencyContactView'), {
    SCREEN_PATH: '/EmergencyContactScreen',
    SCREEN_TITLE: trackScreenTitle('EmergencyContactScreen.Title'),
  }),
);
