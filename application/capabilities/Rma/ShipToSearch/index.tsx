import { featureOf } from '../../../../base/capabilities/model';
import { lazyScreen } from '../../../../base/lazyScreen';
import { trackScreenTitle } from '../../../../base/statistics';
import type { AppThunk } from '../../../../base/store';
import { shipToSearchSlice } from './slice';
import { shipToSearchTexts } from './texts';

declare module '../../../../base/navigation' {
  interface Routes {
    ShipToSearch: { readonly onSelectItemInSearchAction?: (label: string, addressId: number) => AppThunk };
  }
}

export const ShipToSearchFeature = {
  ...featureOf(
    shipToSearchSlice,
    lazyScreen(() => import('./ShipToSearchView'), {
      SCREEN_PATH: '/Rma/NewRma/ShipToSearch',
      SCREEN_TITLE: trackScreenTitle('NewRma.ShipToSearchList.Title'),
    }),
  ),
  texts: shipToSearchTexts,
};
