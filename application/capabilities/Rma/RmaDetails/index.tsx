import { featureOf } from '../../../../base/capabilities/model';
import { lazyScreen } from '../../../../base/lazyScreen';
import { lazyView } from '../../../../base/lazyView';
import { trackScreenTitle } from '../../../../base/statistics';
import { rmaDetailsSlice } from './slice';
import { rmaDetailsTexts } from './texts';

declare module '../../../../base/navigation' {
  interface Routes {
    DetailsRma: {
      readonly requestId: string;
      /** Finds the RMA also after the server has given it another number. */
      readonly correlationId?: string | null;
      readonly menuSubsectionParams?: Routes['MenuSubsection'];
    };
  }
}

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
