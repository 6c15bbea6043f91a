import { lazyScreen } from '../../../../../base/lazyScreen';
import { trackScreenTitle } from '../../../../../base/statistics';

export const HwReturnInsightsChart = {
  View: lazyScreen(() => import('./ReturnVolumeChartView'), {
    SCREEN_PATH: '/Insights/HWReturnInsightsReport/ManagementHwReturnsInsightsChart',
    SCREEN_TITLE: trackScreenTitle('ManagementCockpit.HwReturnInsights.Title'),
  }),
};
