import { featureOf } from '../../../../base/capabilities/model';
import { lazyScreen } from '../../../../base/lazyScreen';
import { lazyView } from '../../../../base/lazyView';
import { paramsOf } from '../../../../base/navigation';
import { trackScreenTitle } from '../../../../base/statistics';
import { t } from '../../../../base/texts';
import { COLLECTION } from '../core/constants';
import type { NodeListParams } from '../core/NodeList/onlyFavourites';
import type { SiteAnalyticsCustomer } from '../core/records';
import { nodePickerSlice } from './slice';
import { nodePickerTexts } from './texts';

declare module '../../../../base/navigation' {
  interface Routes {
    eNodesSearch: NodeListParams & {
      readonly customer: SiteAnalyticsCustomer;
      readonly report: string;
      /** Gets the chosen nodes. */
      readonly onSelect: (nodes: readonly string[]) => void;
    };
  }
}

const FavouritesFilter = lazyView(() => import('../core/NodeList/FavouritesFilter'));

export const ENodesSearchFeature = {
  ...featureOf(
    nodePickerSlice,
    lazyScreen(() => import('./NodePickerView'), {
      SCREEN_PATH: '/SiteAnalytics/eNodesSearch',
      SCREEN_TITLE: trackScreenTitle('SiteAnalytics.ENodeSearch.Title'),
      navigationOptions: ({ navigation }) => {
        const hasSources = paramsOf<'eNodesSearch'>(navigation).report === COLLECTION.REFRESH_NODE_LIST;
        return {
          title: t(`SiteAnalytics.ENodeSearch.${hasSources ? 'TitleOSSVexor' : 'Title'}`),
          headerRight: <FavouritesFilter navigation={navigation} />,
        };
      },
    }),
  ),
  texts: nodePickerTexts,
};
