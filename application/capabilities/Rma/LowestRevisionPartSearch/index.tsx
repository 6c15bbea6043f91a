import { lazyScreen } from '../../../../base/lazyScreen';
import { trackScreenTitle } from '../../../../base/statistics';

declare module '../../../../base/navigation' {
  interface Routes {
    LowestRevisionPartSearch: Routes['PartSearch'];
  }
}

/** This search has no slice: it uses that of the other part search. */
export const LowestRevisionPartSearchFeature = {
  View: lazyScreen(() => import('./LowestRevisionPartSearchView'), {
    SCREEN_PATH: '/Rma/NewRma/NewRmaLine/LowestRevisionPartSearch',
    SCREEN_TITLE: trackScreenTitle('NewRmaLine.PartSearchList.Title'),
  }),
};
