import { featureOf } from '../../../../base/capabilities/model';
import { lazyScreen } from '../../../../base/lazyScreen';
import { trackScreenTitle } from '../../../../base/statistics';
import type { OnSelectPart } from './partSearchActions';
import { partSearchSlice } from './slice';
import { partSearchTexts } from './texts';

declare module '../../../../base/navigation' {
  interface Routes {
    PartSearch: {
      readonly onSelectItemInSearchAction?: OnSelectPart;
      readonly searchCriteria?: string;
    };
  }
}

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
