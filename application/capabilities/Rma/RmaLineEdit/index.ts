import { featureOf } from '../../../../base/capabilities/model';
import { lazyScreen } from '../../../../base/lazyScreen';
import { trackScreenTitle } from '../../../../base/statistics';
import type { RmaLineDetailsData } from '../RmaLineDetails/details';
import { rmaLineEditSlice } from './slice';
import { rmaLineEditTexts } from './texts';

declare module '../../../../base/navigation' {
  interface Routes {
    RmaLineEditView: { readonly rmaLineDetails: RmaLineDetailsData };
  }
}

export const RmaLineEditFeature = {
  ...featureOf(
    rmaLineEditSlice,
    lazyScreen(() => import('./RmaLineEditView'), {
      SCREEN_PATH: '/Rma/DetailsRma/LinesRma/RmaLineView/RmaLineEditView',
      SCREEN_TITLE: trackScreenTitle('RmaLineEditView.Title'),
    }),
  ),
  texts: rmaLineEditTexts,
};
