import { featureOf } from '../../../../base/capabilities/model';
import { lazyScreen } from '../../../../base/lazyScreen';
import { lazyView } from '../../../../base/lazyView';
import { trackScreenTitle } from '../../../../base/statistics';
import type { ENodeBDetailsParams } from '../core/ways';
import { nodeDetailsSlice } from './slice';
import { nodeDetailsTexts } from './texts';

declare module '../../../../base/navigation' {
  interface Routes {
    ENodeBDetails: ENodeBDetailsParams;
  }
}

const CompareMenu = lazyView(() => import('./CompareMenu'));

export const ENodeBDetailsFeature = {
  ...featureOf(
    nodeDetailsSlice,
    lazyScreen(() => import('./NodeDetailsView'), {
      SCREEN_PATH: '/SiteAnalytics/ENodeBDetails',
      SCREEN_TITLE: trackScreenTitle('SiteAnalytics.ENodeBDetails.Title'),
      navigationOptions: ({ navigation }) => ({ headerRight: <CompareMenu navigation={navigation} /> }),
    }),
  ),
  texts: nodeDetailsTexts,
};
