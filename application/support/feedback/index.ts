import { featureOf } from '../../../base/capabilities/model';
import { lazyScreen } from '../../../base/lazyScreen';
import { trackScreenTitle } from '../../../base/statistics';
import { feedbackSlice } from './slice';

const feature = featureOf(
  feedbackSlice,
  lazyScreen(() => import('./FeedbackView'), {
    SCREEN_PATH: '/FeedbackView',
    SCREEN_TITLE: trackScreenTitle('FeedbackView.Title'),
  }),
);

export const FeedbackFeature = {
  ...feature,
  /** The same form without the menu, for a user whose phone could not be set up. */
  LockedFeedbackScreen: {
    screen: feature.View,
    navigationOptions: () => ({ drawerLockMode: 'locked-closed' as const }),
  },
};
