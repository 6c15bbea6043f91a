import { placeholderFeature, placeholderScreen } from '../../frame/placeholder';

export const FeedbackFeature = {
  ...placeholderFeature('Feedback', 'FeedbackView.Title'),
  LockedFeedbackScreen: {
    screen: placeholderScreen('FeedbackView.Title'),
    navigationOptions: () => ({ drawerLockMode: 'locked-closed' as const }),
  },
};
