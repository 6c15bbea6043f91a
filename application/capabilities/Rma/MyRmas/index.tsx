import { featureOf } from '../../../../base/capabilities/model';
import { lazyScreen } from '../../../../base/lazyScreen';
import { lazyView } from '../../../../base/lazyView';
import { trackScreenTitle } from '../../../../base/statistics';
import { myRmasSlice } from './slice';
import { myRmasTexts } from './texts';

declare module '../../../../base/navigation' {
  interface Routes {
    RmaSearch: { readonly menuSubsectionParams?: Routes['MenuSubsection'] };
  }
}

const ReloadButton = lazyView(() => import('../onDemandSync/ReloadButton'));

export const RmaSearchFeature = {
  ...featureOf(
    myRmasSlice,
    lazyScreen(() => import('./MyRmasView'), {
      SCREEN_PATH: '/Rma/RmaSearch',
      SCREEN_TITLE: trackScreenTitle('RmaSearch.Title'),
      navigationOptions: () => ({ headerRight: <ReloadButton /> }),
    }),
  ),
  texts: myRmasTexts,
};
