import { featureOf } from '../../../../../base/capabilities/model';
import { lazyScreen } from '../../../../../base/lazyScreen';
import { lazyView } from '../../../../../base/lazyView';
import { trackScreenTitle } from '../../../../../base/statistics';
import { type AppState, sliceOf } from '../../../../../base/store';
import { siteHistorySlice } from './slice';
import { siteHistoryTexts } from './texts';

const FeedbackButton = lazyView(() => import('../core/FeedbackButton'));

const errorsOf = (state: AppState) => sliceOf(state, siteHistorySlice).errors;

export const HwReplacementHistoryFeature = {
  ...featureOf(
    siteHistorySlice,
    lazyScreen(() => import('./SiteHistoryView'), {
      SCREEN_PATH: '/Insights/ManagementHwReplacementHistory',
      SCREEN_TITLE: trackScreenTitle('ManagementCockpit.HwReplacementHistory.Title'),
      navigationOptions: ({ navigation }) => ({
        headerRight: <FeedbackButton navigation={navigation} report="Insights via Site names" errorsOf={errorsOf} />,
      }),
    }),
  ),
  texts: siteHistoryTexts,
};
