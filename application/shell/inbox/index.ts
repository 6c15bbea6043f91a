import { featureOf } from '../../../base/capabilities/model';
import { lazyScreen } from '../../../base/lazyScreen';
import { trackScreenTitle } from '../../../base/statistics';
// Load these at the start: they register what shows a notification on any screen.
import './actions';
import { inboxSlice } from './slice';

export const PushNotificationsScreenFeature = featureOf(
  inboxSlice,
  lazyScreen(() => import('./InboxView'), {
    SCREEN_PATH: '/PushNotificationsScreen',
    SCREEN_TITLE: trackScreenTitle('PushNotificationsScreen.Title'),
  }),
);
