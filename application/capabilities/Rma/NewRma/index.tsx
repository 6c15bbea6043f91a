import { featureOf } from '../../../../base/capabilities/model';
import { lazyScreen } from '../../../../base/lazyScreen';
import { trackScreenTitle } from '../../../../base/statistics';
import type { RmaLine } from '../NewRmaLine/RmaLine';
import type { BaseRequestObject } from './resubmit';
import { newRmaSlice } from './slice';
import { newRmaTexts } from './texts';

declare module '../../../../base/navigation' {
  interface Routes {
    NewRma: {
      readonly rmaLines?: readonly RmaLine[];
      /** The refused order that the new one replaces, and what its details show. */
      readonly baseRequestId?: string;
      readonly baseRequestObject?: BaseRequestObject;
      readonly baseRequestStatusAfterCreated?: string;
    };
  }
}

export const NewRmaFeature = {
  ...featureOf(
    newRmaSlice,
    lazyScreen(() => import('./NewRmaView'), {
      SCREEN_PATH: '/Rma/NewRma',
      SCREEN_TITLE: trackScreenTitle('NewRma.Title'),
    }),
  ),
  texts: newRmaTexts,
};
