import { featureOf } from '../../../../../base/capabilities/model';
import { lazyScreen } from '../../../../../base/lazyScreen';
import { trackScreenTitle } from '../../../../../base/statistics';
import type { NetworkHistoryParams } from './actions';
import { networkHistorySlice } from './slice';
import { networkHistoryTexts } from './texts';

declare module '../../../../../base/navigation' {
  interface Routes {
    NetworkManagementHwReplacementHistory: NetworkHistoryParams;
  }
}

export const NetworkHwReplacementHistoryFeature = {
  ...featureOf(
    networkHistorySlice,
    lazyScreen(() => import('./NetworkHistoryView'), {
      SCREEN_TITLE: trackScreenTitle('ManagementCockpit.NetworkHwReplacementHistory.Title'),
    }),
  ),
  texts: networkHistoryTexts,
};
