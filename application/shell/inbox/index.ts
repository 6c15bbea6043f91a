import { featureOf } from '../../../base/capabilities/model';
import { lazyScreen } from '../../../base/lazyScreen';
import { trackScreenTitle } from '../../../base/statistics';
// Their loading registers what shows a notification, which is needed long before the screen.
import './actions';
import { inboxSlice } from './slice';

export const PushNotificationsScreenFeature = featureOf(
  inboxSlice,
  lazyScreen(() => import('./InboxView'), {
    SCREEN_PATH: '/PushNotificationsScreen',
    SCREEN_TITLE: trackScreenTitle('PushNotificationsScreen.Title'),
  }),
);
