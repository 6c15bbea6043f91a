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
  /** The same form for somebody whose phone could not be set up: there is no menu to go to yet. */
  LockedFeedbackScreen: {
    screen: feature.View,
    navigationOptions: () => ({ drawerLockMode: 'locked-closed' as const }),
  },
};
