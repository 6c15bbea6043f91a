import { featureOf } from '../../../../../base/capabilities/model';
import { lazyScreen } from '../../../../../base/lazyScreen';
import { trackScreenTitle } from '../../../../../base/statistics';
import { customerLocationSlice } from './slice';
import { customerLocationTexts } from './texts';

export const CustomerLocationSearchFeature = {
  ...featureOf(
    customerLocationSlice,
    lazyScreen(() => import('./CustomerLocationSearchView'), {
      SCREEN_PATH: '/Insights/ManagementHwReplacementHistory/CustomerLocationSearchView',
      SCREEN_TITLE: trackScreenTitle('CustomerLocationSearchScreen.Title'),
    }),
  ),
  texts: customerLocationTexts,
};
