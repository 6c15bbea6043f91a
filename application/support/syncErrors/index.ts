import { featureOf } from '../../../base/capabilities/model';
import { lazyScreen } from '../../../base/lazyScreen';
import { trackScreenTitle } from '../../../base/statistics';
import { syncErrorsDetailsSlice } from './detailsSlice';
import { syncErrorsListSlice } from './listSlice';
import type { SyncError } from './syncErrors';

declare module '../../../base/navigation' {
  interface Routes {
    SyncErrorsDetails: { readonly item: SyncError };
  }
}

export const syncErrors = {
  syncErrorsList: featureOf(
    syncErrorsListSlice,
    lazyScreen(() => import('./SyncErrorsListView'), {
      SCREEN_PATH: '/SyncErrorsList',
      SCREEN_TITLE: trackScreenTitle('SyncErrors.List.Title'),
    }),
  ),
  syncErrorsDetails: featureOf(
    syncErrorsDetailsSlice,
    lazyScreen(() => import('./SyncErrorsDetailsView'), {
      SCREEN_PATH: '/SyncErrorsList/SyncErrorsDetails',
      SCREEN_TITLE: trackScreenTitle('SyncErrors.Details.Title'),
    }),
  ),
};
