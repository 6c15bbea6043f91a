import type { UnknownAction } from '@reduxjs/toolkit';
import { featureOf } from '../../../../../base/capabilities/model';
import { lazyScreen } from '../../../../../base/lazyScreen';
import { lazyView } from '../../../../../base/lazyView';
import { trackScreenTitle } from '../../../../../base/statistics';
import { siteIdSlice } from './slice';
import { siteIdTexts } from './texts';

declare module '../../../../../base/navigation' {
  interface Routes {
    SiteIdSearch: {
      readonly customer: string;
      readonly siteIdsArray?: readonly string[];
      /** Whether the screen below keeps the phone lying on its side. No list needs that. */
      readonly orientationLocked?: boolean;
      /** Makes the action that stores the chosen ids. */
      readonly onSelectItemInSiteIdSearchAction: (ids: readonly string[]) => UnknownAction;
    };
  }
}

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
