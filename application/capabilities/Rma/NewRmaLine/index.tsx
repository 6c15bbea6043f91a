import { featureOf } from '../../../../base/capabilities/model';
import { lazyScreen } from '../../../../base/lazyScreen';
import { trackScreenTitle } from '../../../../base/statistics';
import { newRmaLineSlice } from './slice';
import { newRmaLineTexts } from './texts';

export const NewRmaLineFeature = {
  ...featureOf(
    newRmaLineSlice,
    lazyScreen(() => import('./NewRmaLineView'), {
      SCREEN_PATH: '/Rma/NewRma/NewRmaLine',
      SCREEN_TITLE: trackScreenTitle('NewRmaLine.Title'),
    }),
  ),
  texts: newRmaLineTexts,
};
