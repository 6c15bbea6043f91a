import { featureOf } from '../../../../base/capabilities/model';
import { lazyScreen } from '../../../../base/lazyScreen';
import { trackScreenTitle } from '../../../../base/statistics';
import { partSearchSlice } from './slice';
import { partSearchTexts } from './texts';

export const PartSearchFeature = {
  ...featureOf(
    partSearchSlice,
    lazyScreen(() => import('./PartSearchView'), {
      SCREEN_PATH: '/Rma/NewRma/NewRmaLine/PartSearch',
      SCREEN_TITLE: trackScreenTitle('NewRmaLine.PartSearchList.Title'),
    }),
  ),
  texts: partSearchTexts,
};
