import { featureOf } from '../../../../base/capabilities/model';
import { lazyScreen } from '../../../../base/lazyScreen';
import { lazyView } from '../../../../base/lazyView';
import { trackScreenTitle } from '../../../../base/statistics';
import { rmaDetailsSlice } from './slice';
import { rmaDetailsTexts } from './texts';

const FeedbackButton = lazyView(() => import('./FeedbackButton'));

export const RmaDetailsFeature = {
  ...featureOf(
    rmaDetailsSlice,
    lazyScreen(() => import('./RmaDetailsView'), {
      SCREEN_PATH: '/Rma/DetailsRma',
      SCREEN_TITLE: trackScreenTitle('RmaDetails.Title'),
      navigationOptions: ({ navigation }) => ({ headerRight: <FeedbackButton navigation={navigation} /> }),
    }),
  ),
  texts: rmaDetailsTexts,
};
