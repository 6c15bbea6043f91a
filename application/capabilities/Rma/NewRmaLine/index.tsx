import { featureOf } from '../../../../base/capabilities/model';
import { lazyScreen } from '../../../../base/lazyScreen';
import { trackScreenTitle } from '../../../../base/statistics';
import type { AppThunk } from '../../../../base/store';
import type { RmaLine } from './RmaLine';
import { newRmaLineSlice } from './slice';
import { newRmaLineTexts } from './texts';

type TakeLine = (line: RmaLine) => AppThunk<unknown>;

declare module '../../../../base/navigation' {
  interface Routes {
    /** Without an item, the form makes a new line. */
    NewRmaLine: {
      readonly onAddNewRmaLineAction?: TakeLine;
      readonly onEditRmaLineAction?: TakeLine;
      readonly item?: RmaLine;
      /** How many parts the line may have. */
      readonly maxQuantity: number;
      /** The form does not close itself, since the list of lines replaces it. */
      readonly isFirstLine?: boolean;
    };
  }
}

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
