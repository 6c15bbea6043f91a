import type { UnknownAction } from '@reduxjs/toolkit';
import { featureOf } from '../../../../base/capabilities/model';
import { lazyScreen } from '../../../../base/lazyScreen';
import { trackScreenTitle } from '../../../../base/statistics';
import type { RmaLine } from '../NewRmaLine/RmaLine';
import { newRmaLinesSlice } from './slice';
import { newRmaLinesTexts } from './texts';

declare module '../../../../base/navigation' {
  interface Routes {
    NewRmaLinesView: {
      readonly rmaLines: readonly RmaLine[];
      /** Stores the lines in the form of the RMA after each change. */
      readonly newLinesStateUpdateFunc?: (rmaLines: readonly RmaLine[]) => UnknownAction;
      readonly baseRequestId?: string;
      readonly baseRequestStatusAfterCreated?: string;
    };
  }
}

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
