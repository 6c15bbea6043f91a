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
    /** For a new line, or with the one to edit. */
    NewRmaLine: {
      readonly onAddNewRmaLineAction?: TakeLine;
      readonly onEditRmaLineAction?: TakeLine;
      readonly item?: RmaLine;
      /** How many parts the line may have. */
      readonly maxQuantity: number;
      /** The opener leads on by itself. */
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
