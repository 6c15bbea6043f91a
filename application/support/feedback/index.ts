import { featureOf } from '../../../base/capabilities/model';
import { lazyScreen } from '../../../base/lazyScreen';
import { trackScreenTitle } from '../../../base/statistics';
import { feedbackSlice } from './slice';

declare module '../../../base/navigation' {
  interface Routes {
    /** When something goes wrong on a screen, it opens the form with these. */
    FeedbackView: {
      readonly subject?: string;
      /** The constant name of the capability that the report is about. */
      readonly capability?: string;
      readonly content?: string;
      readonly attachLogs?: boolean;
      readonly customer?: string;
    };
    LockedFeedbackView: Routes['FeedbackView'];
  }
}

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
