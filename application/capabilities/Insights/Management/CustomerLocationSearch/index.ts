import { featureOf } from '../../../../../base/capabilities/model';
import { lazyScreen } from '../../../../../base/lazyScreen';
import { trackScreenTitle } from '../../../../../base/statistics';
import type { LocationEntry } from './locations';
import { customerLocationSlice, type OpenedWith } from './slice';
import { customerLocationTexts } from './texts';

declare module '../../../../../base/navigation' {
  interface Routes {
    CustomerLocationSearchView: Partial<OpenedWith> & {
      /** Gets the chosen locations. */
      readonly setSelectedLocations: (selected: readonly LocationEntry[]) => void;
    };
  }
}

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
