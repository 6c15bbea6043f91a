import { featureOf } from '../../../../../base/capabilities/model';
import { lazyScreen } from '../../../../../base/lazyScreen';
import { trackScreenTitle } from '../../../../../base/statistics';
import { networkHistorySlice } from './slice';
import { networkHistoryTexts } from './texts';

export const NetworkHwReplacementHistoryFeature = {
  ...featureOf(
    networkHistorySlice,
    lazyScreen(() => import('./NetworkHistoryView'), {
      SCREEN_TITLE: trackScreenTitle('ManagementCockpit.NetworkHwReplacementHistory.Title'),
    }),
  ),
  texts: networkHistoryTexts,
};
