import { featureOf } from '../../../../base/capabilities/model';
import { lazyScreen } from '../../../../base/lazyScreen';
import { trackScreenTitle } from '../../../../base/statistics';
import { rmaLineDetailsSlice } from './slice';
import { rmaLineDetailsTexts } from './texts';

declare module '../../../../base/navigation' {
  interface Routes {
    RmaLineView: { readonly requestLineId: number; readonly editable?: boolean };
  }
}

export const RmaLineDetailsFeature = {
  ...featureOf(
    rmaLineDetailsSlice,
    lazyScreen(() => import('./RmaLineDetailsView'), {
      SCREEN_PATH: '/Rma/DetailsRma/LinesRma/RmaLineView',
      SCREEN_TITLE: trackScreenTitle('RmaLines.LineDetails'),
    }),
  ),
  texts: rmaLineDetailsTexts,
};
