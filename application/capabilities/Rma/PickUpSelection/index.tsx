import { featureOf } from '../../../../base/capabilities/model';
import { lazyScreen } from '../../../../base/lazyScreen';
import { lazyView } from '../../../../base/lazyView';
import { trackScreenTitle } from '../../../../base/statistics';
import type { AppThunk } from '../../../../base/store';
import { pickUpSelectionSlice } from './slice';

declare module '../../../../base/navigation' {
  interface Routes {
    RmaSearchForPickUp: {
      /** If true, `onSubmitResult` gets the chosen numbers, and the user goes back to the form. */
      readonly forResult?: boolean;
      readonly onSubmitResult?: (requestIds: readonly string[]) => AppThunk<unknown>;
      readonly useExistingItemsIfAvailable?: boolean;
      /** The RMAs that are already in the form. */
      readonly itemsIdsToSelect?: readonly string[];
      readonly showCheckboxes?: boolean;
      readonly menuSubsectionParams?: Routes['MenuSubsection'];
    };
  }
}

const SelectionMenu = lazyView(() => import('./SelectionMenu'));

export const RmaSearchForPickUpFeature = featureOf(
  pickUpSelectionSlice,
  lazyScreen(() => import('./PickUpSelectionView'), {
    SCREEN_PATH: '/Rma/RmaSearchForPickUp',
    SCREEN_TITLE: trackScreenTitle('PickupRma.Title'),
    navigationOptions: () => ({ headerRight: <SelectionMenu /> }),
  }),
);
