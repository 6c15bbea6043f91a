import type { ListedScreen } from '../../../../base/capabilities/model';
import { lazyScreen } from '../../../../base/lazyScreen';
import { trackScreenTitle } from '../../../../base/statistics';

/** It asks the service for nothing: the row that was pressed says it all. */
export const CpriDetailsScreen: ListedScreen = {
  View: lazyScreen(() => import('./CpriDetailsView'), {
    SCREEN_PATH: '/SiteAnalytics/ENodeBDetails/ReportCpriMain/CpriDetails',
    SCREEN_TITLE: trackScreenTitle('CpriView.DetailTitle'),
  }),
};
