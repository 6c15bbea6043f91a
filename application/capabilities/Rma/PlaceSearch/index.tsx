import { featureOf } from '../../../../base/capabilities/model';
import { lazyScreen } from '../../../../base/lazyScreen';
import { trackScreenTitle } from '../../../../base/statistics';
import { placeSearchSlice } from './slice';
import { placeSearchTexts } from './texts';

export const PlaceSearchFeature = {
  ...featureOf(
    placeSearchSlice,
    lazyScreen(() => import('./PlaceSearchView'), {
      SCREEN_PATH: '/Rma/NewRma/PlaceSearch',
      SCREEN_TITLE: trackScreenTitle('NewRma.PlaceSearchList.Title'),
    }),
  ),
  texts: placeSearchTexts,
};
