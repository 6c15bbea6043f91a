import { featureOf } from '../../../../base/capabilities/model';
import { lazyScreen } from '../../../../base/lazyScreen';
import { trackScreenTitle } from '../../../../base/statistics';
import { rmaLinesSlice } from './slice';
import { rmaLinesTexts } from './texts';

declare module '../../../../base/navigation' {
  interface Routes {
    LinesRma: { readonly requestId: string };
  }
}

export const RmaLinesFeature = {
  ...featureOf(
    rmaLinesSlice,
    lazyScreen(() => import('./RmaLinesView'), {
      SCREEN_PATH: '/Rma/DetailsRma/LinesRma',
      SCREEN_TITLE: trackScreenTitle('RmaLines.Title'),
    }),
  ),
  texts: rmaLinesTexts,
};
