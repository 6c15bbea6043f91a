import { featureOf } from '../../../../../base/capabilities/model';
import { lazyScreen } from '../../../../../base/lazyScreen';
import { lazyView } from '../../../../../base/lazyView';
import { trackScreenTitle } from '../../../../../base/statistics';
import { siteIdSlice } from './slice';
import { siteIdTexts } from './texts';

const UnselectAllMenu = lazyView(() => import('./UnselectAllMenu'));

export const SiteIdSearchFeature = {
  ...featureOf(
    siteIdSlice,
    lazyScreen(() => import('./SiteIdSearchView'), {
      SCREEN_PATH: '/Insights/ManagementHwReplacementHistory/SiteIdSearch',
      SCREEN_TITLE: trackScreenTitle('ManagementCockpit.Commons.SiteIdSearch.Title'),
      navigationOptions: () => ({ headerRight: <UnselectAllMenu /> }),
    }),
  ),
  texts: siteIdTexts,
};
