import { featureOf } from '../../../../base/capabilities/model';
import { lazyScreen } from '../../../../base/lazyScreen';
import { trackScreenTitle } from '../../../../base/statistics';
import { newShipToSlice } from './slice';
import { newShipToTexts } from './texts';

declare module '../../../../base/navigation' {
  interface Routes {
    NewShipTo: { readonly newShipToBackAction?: Routes['ShipToSearch']['onSelectItemInSearchAction'] };
  }
}

export const NewShipToFeature = {
  ...featureOf(
    newShipToSlice,
    lazyScreen(() => import('./NewShipToView'), {
      SCREEN_PATH: '/Rma/NewRma/ShipToSearch/NewShipTo',
      SCREEN_TITLE: trackScreenTitle('NewRma.NewShipTo.Title'),
    }),
  ),
  texts: newShipToTexts,
};
