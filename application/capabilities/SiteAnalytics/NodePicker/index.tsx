import { featureOf } from '../../../../base/capabilities/model';
import { lazyScreen } from '../../../../base/lazyScreen';
import { lazyView } from '../../../../base/lazyView';
import { trackScreenTitle } from '../../../../base/statistics';
import { t } from '../../../../base/texts';
import { COLLECTION } from '../core/constants';
import { nodePickerSlice } from './slice';
import { nodePickerTexts } from './texts';

const FavouritesFilter = lazyView(() => import('../core/NodeList/FavouritesFilter'));

export const ENodesSearchFeature = {
  ...featureOf(
    nodePickerSlice,
    lazyScreen(() => import('./NodePickerView'), {
      SCREEN_PATH: '/SiteAnalytics/eNodesSearch',
      SCREEN_TITLE: trackScreenTitle('SiteAnalytics.ENodeSearch.Title'),
      navigationOptions: ({ navigation }) => {
        const hasSources = navigation.getParam('report') === COLLECTION.REFRESH_NODE_LIST;
        return {
          title: t(`SiteAnalytics.ENodeSearch.${hasSources ? 'TitleOSSVexor' : 'Title'}`),
          headerRight: <FavouritesFilter navigation={navigation} />,
        };
      },
    }),
  ),
  texts: nodePickerTexts,
};
