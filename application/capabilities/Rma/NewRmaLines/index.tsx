import { featureOf } from '../../../../base/capabilities/model';
import { lazyScreen } from '../../../../base/lazyScreen';
import { trackScreenTitle } from '../../../../base/statistics';
import { newRmaLinesSlice } from './slice';
import { newRmaLinesTexts } from './texts';

export const NewRmaLinesFeature = {
  ...featureOf(
    newRmaLinesSlice,
    lazyScreen(() => import('./NewRmaLinesView'), {
      SCREEN_PATH: '/Rma/NewRma/NewRmaLinesView',
      SCREEN_TITLE: trackScreenTitle('RmaLines.Title'),
    }),
  ),
  texts: newRmaLinesTexts,
};
