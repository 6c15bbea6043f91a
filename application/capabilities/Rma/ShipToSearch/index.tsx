import { featureOf } from '../../../../base/capabilities/model';
import { lazyScreen } from '../../../../base/lazyScreen';
import { trackScreenTitle } from '../../../../base/statistics';
import { shipToSearchSlice } from './slice';
import { shipToSearchTexts } from './texts';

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
