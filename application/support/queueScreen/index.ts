import { placeholderFeature } from '../../frame/placeholder';

export const DispatcherSyncQueueFeature = placeholderFeature('dispatcherSyncQueue', 'DispatcherSyncQueue.title');
