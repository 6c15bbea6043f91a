import type { ListedScreen } from '../../../../base/capabilities/model';
import { lazyScreen } from '../../../../base/lazyScreen';
import { trackScreenTitle } from '../../../../base/statistics';
import type { CpriFaultRow } from './records';

declare module '../../../../base/navigation' {
  interface Routes {
    CpriDetails: { readonly cpriRow: CpriFaultRow; readonly site: string };
  }
}

/** This screen asks the service for nothing: it gets all its data from the row that the user pressed. */
export const CpriDetailsScreen: ListedScreen = {
  View: lazyScreen(() => import('./CpriDetailsView'), {
    SCREEN_PATH: '/SiteAnalytics/ENodeBDetails/ReportCpriMain/CpriDetails',
    SCREEN_TITLE: trackScreenTitle('CpriView.DetailTitle'),
  }),
};
