import { featureOf } from '../../../../base/capabilities/model';
import { lazyScreen } from '../../../../base/lazyScreen';
import { lazyView } from '../../../../base/lazyView';
import type { Navigation } from '../../../../base/navigation';
import { trackScreenTitle } from '../../../../base/statistics';
import type { NodeListParams } from '../core/NodeList/onlyFavourites';
import { compareNodeSlice, findNodeSlice } from './slice';
import { nodeSearchTexts } from './texts';

declare module '../../../../base/navigation' {
  interface Routes {
    FindENodeB: NodeListParams;
    FindENodeBForCompare: NodeListParams;
  }
}

const FavouritesFilter = lazyView(() => import('../core/NodeList/FavouritesFilter'));

const statics = {
  SCREEN_TITLE: trackScreenTitle('SiteAnalytics.JobsComparation.ENodes.Title'),
  navigationOptions: ({ navigation }: { readonly navigation: Navigation }) => ({
    headerRight: <FavouritesFilter navigation={navigation} />,
  }),
};

export const FindENodeBFeature = {
  ...featureOf(
    findNodeSlice,
    lazyScreen(() => import('./FindNodeView'), { ...statics, SCREEN_PATH: '/SiteAnalytics/NodeList' }),
  ),
  texts: nodeSearchTexts,
};

export const FindENodeBForCompareFeature = featureOf(
  compareNodeSlice,
  lazyScreen(() => import('./CompareNodeView'), { ...statics, SCREEN_PATH: '/SiteAnalytics/JobsComparation' }),
);
