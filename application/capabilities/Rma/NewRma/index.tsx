import { featureOf } from '../../../../base/capabilities/model';
import { lazyScreen } from '../../../../base/lazyScreen';
import { trackScreenTitle } from '../../../../base/statistics';
import { newRmaSlice } from './slice';
import { newRmaTexts } from './texts';

export const NewRmaFeature = {
  ...featureOf(
    newRmaSlice,
    lazyScreen(() => import('./NewRmaView'), {
      SCREEN_PATH: '/Rma/NewRma',
      SCREEN_TITLE: trackScreenTitle('NewRma.Title'),
    }),
  ),
  texts: newRmaTexts,
};
