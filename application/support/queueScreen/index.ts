import { featureOf } from '../../../base/capabilities/model';
import { lazyScreen } from '../../../base/lazyScreen';
import { trackScreenTitle } from '../../../base/statistics';
import { dispatcherSyncQueueSlice } from './slice';

export const DispatcherSyncQueueFeature = featureOf(
  dispatcherSyncQueueSlice,
  lazyScreen(() => import('./DispatcherSyncQueueView'), {
    SCREEN_PATH: '/DispatcherSyncQueue',
    SCREEN_TITLE: trackScreenTitle('DispatcherSyncQueue.title'),
  }),
);
