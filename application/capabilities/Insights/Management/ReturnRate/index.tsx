import { featureOf } from '../../../../../base/capabilities/model';
import { lazyScreen } from '../../../../../base/lazyScreen';
import { lazyView } from '../../../../../base/lazyView';
import { trackScreenTitle } from '../../../../../base/statistics';
import { type AppState, sliceOf } from '../../../../../base/store';
import type { ReturnRateProduct } from './products';
import { returnRateSlice } from './slice';
import { returnRateTexts } from './texts';

declare module '../../../../../base/navigation' {
  interface Routes {
    ManagementHwReturnsRateInsightsChart: { readonly item: ReturnRateProduct };
    ManagementHwReturnsRateReturnRateChart: { readonly item: ReturnRateProduct };
  }
}

const FeedbackButton = lazyView(() => import('../core/FeedbackButton'));

const errorsOf = (state: AppState) => sliceOf(state, returnRateSlice).errors;

const CHARTS_PATH = '/Insights/HwReturnRateInsightsReport/ManagementHwReturnsInsightsChart';

export const HwReturnRateInsightsFeature = {
  ...featureOf(
    returnRateSlice,
    lazyScreen(() => import('./ReturnRateView'), {
      SCREEN_PATH: '/Insights/HwReturnRateInsightsReport',
      SCREEN_TITLE: trackScreenTitle('ManagementCockpit.HwReturnRateInsights.Title'),
      navigationOptions: ({ navigation }) => ({
        headerRight: <FeedbackButton navigation={navigation} report="Insights via Return Rate" errorsOf={errorsOf} />,
      }),
    }),
  ),
  texts: returnRateTexts,
};

export const HwReturnRateInsightsChart = {
  View: lazyScreen(() => import('./ReturnRateChartView'), {
    SCREEN_PATH: CHARTS_PATH,
    SCREEN_TITLE: trackScreenTitle('ManagementCockpit.HwReturnRateInsights.ReturnRate'),
  }),
};

export const HwReturnsRateReturnRateChart = {
  View: lazyScreen(() => import('./ScrapAndNffChartView'), {
    SCREEN_PATH: CHARTS_PATH,
    SCREEN_TITLE: trackScreenTitle('ManagementCockpit.HwReturnRateInsights.ScrapAndNFFRate'),
  }),
};
