import { featureOf } from '../../../../base/capabilities/model';
import { lazyScreen } from '../../../../base/lazyScreen';
import { trackScreenTitle } from '../../../../base/statistics';
import { requestOnDemandSlice } from './slice';
import { requestOnDemandTexts } from './texts';

export const RequestOnDemandReportFeature = {
  ...featureOf(
    requestOnDemandSlice,
    lazyScreen(() => import('./RequestOnDemandView'), {
      SCREEN_PATH: '/SiteAnalytics/RequestOnDemandReport',
      SCREEN_TITLE: trackScreenTitle('SiteAnalytics.Menu.RequestOnDemandReport'),
    }),
  ),
  texts: requestOnDemandTexts,
};
