import { featureOf } from '../../../../base/capabilities/model';
import { lazyScreen } from '../../../../base/lazyScreen';
import { trackScreenTitle } from '../../../../base/statistics';
import { pickupRmaSlice } from './slice';
import { pickupRmaTexts } from './texts';

declare module '../../../../base/navigation' {
  interface Routes {
    PickupRMA: {
      readonly rmaId?: readonly string[];
      /** Runs when the user saves the form. */
      readonly doWhenSaving?: () => unknown;
      readonly menuSubsectionParams?: Routes['MenuSubsection'];
    };
  }
}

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
