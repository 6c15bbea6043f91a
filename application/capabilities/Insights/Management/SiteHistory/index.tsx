import { featureOf } from '../../../../../base/capabilities/model';
import { lazyScreen } from '../../../../../base/lazyScreen';
import { lazyView } from '../../../../../base/lazyView';
import { trackScreenTitle } from '../../../../../base/statistics';
import { type AppState, sliceOf } from '../../../../../base/store';
import type { HwReplacementHistoryParams } from './actions';
import { siteHistorySlice } from './slice';
import { siteHistoryTexts } from './texts';

declare module '../../../../../base/navigation' {
  interface Routes {
    /** Another report can open the history of one site. */
    ManagementHwReplacementHistory: Partial<HwReplacementHistoryParams>;
  }
}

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
