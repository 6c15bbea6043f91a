import { featureOf } from '../../../../base/capabilities/model';
import { lazyScreen } from '../../../../base/lazyScreen';
import { trackScreenTitle } from '../../../../base/statistics';
import type { AppThunk } from '../../../../base/store';
import type { OrderPlace, PickUpPlace } from './places';
import { placeSearchSlice } from './slice';
import { placeSearchTexts } from './texts';

declare module '../../../../base/navigation' {
  interface Routes {
    /** The form of an order passes the first callback, that of a pick-up the second. It gets the chosen place. */
    PlaceSearch: {
      readonly onSelectItemInPlaceSearchAction?: (...place: OrderPlace) => AppThunk;
      readonly onSelectItemInPredefinedPlaceSearchAction?: (...place: PickUpPlace) => AppThunk;
    };
  }
}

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
