import { featureOf } from '../../../../base/capabilities/model';
import { lazyScreen } from '../../../../base/lazyScreen';
import { trackScreenTitle } from '../../../../base/statistics';
import { pickupRmaSlice } from './slice';
import { pickupRmaTexts } from './texts';

export const PickupRmaFeature = {
  ...featureOf(
    pickupRmaSlice,
    lazyScreen(() => import('./PickupRmaView'), {
      SCREEN_PATH: '/Rma/PickupRMA',
      SCREEN_TITLE: trackScreenTitle('PickupRma.Title'),
    }),
  ),
  texts: pickupRmaTexts,
};
