import { featureOf } from '../../../../base/capabilities/model';
import { lazyScreen } from '../../../../base/lazyScreen';
import { lazyView } from '../../../../base/lazyView';
import { trackScreenTitle } from '../../../../base/statistics';
import { pickUpSelectionSlice } from './slice';

const SelectionMenu = lazyView(() => import('./SelectionMenu'));

export const RmaSearchForPickUpFeature = featureOf(
  pickUpSelectionSlice,
  lazyScreen(() => import('./PickUpSelectionView'), {
    SCREEN_PATH: '/Rma/RmaSearchForPickUp',
    SCREEN_TITLE: trackScreenTitle('PickupRma.Title'),
    navigationOptions: () => ({ headerRight: <SelectionMenu /> }),
  }),
);
