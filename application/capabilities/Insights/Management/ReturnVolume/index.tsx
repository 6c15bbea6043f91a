import { featureOf } from '../../../../../base/capabilities/model';
import { lazyScreen } from '../../../../../base/lazyScreen';
import { lazyView } from '../../../../../base/lazyView';
import { trackScreenTitle } from '../../../../../base/statistics';
import { type AppState, sliceOf } from '../../../../../base/store';
import type { ReturnVolumeProduct } from '../core/reportRecords';
import { returnVolumeSlice } from './slice';
import { returnVolumeTexts } from './texts';

declare module '../../../../../base/navigation' {
  interface Routes {
    ManagementHwReturnsInsightsChart: { readonly item: ReturnVolumeProduct };
  }
}

const FeedbackButton = lazyView(() => import('../core/FeedbackButton'));

const errorsOf = (state: AppState) => sliceOf(state, returnVolumeSlice).errors;

export const HwReturnInsightsFeature = {
  ...featureOf(
    returnVolumeSlice,
    lazyScreen(() => import('./ReturnVolumeView'), {
      SCREEN_PATH: '/Insights/HWReturnInsightsReport',
      SCREEN_TITLE: trackScreenTitle('ManagementCockpit.HwReturnInsights.Title'),
      navigationOptions: ({ navigation }) => ({
        headerRight: <FeedbackButton navigation={navigation} report="Insights via Return Volume" errorsOf={errorsOf} />,
      }),
    }),
  ),
  texts: returnVolumeTexts,
};

export const HwReturnInsightsChart = {
  View: lazyScreen(() => import('./ReturnVolumeChartView'), {
    SCREEN_PATH: '/Insights/HWReturnInsightsReport/ManagementHwReturnsInsightsChart',
    SCREEN_TITLE: trackScreenTitle('ManagementCockpit.HwReturnInsights.Title'),
  }),
};
