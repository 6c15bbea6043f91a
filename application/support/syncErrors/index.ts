import { placeholderFeature } from '../../frame/placeholder';

export const syncErrors = {
  syncErrorsList: placeholderFeature('syncErrorsList', 'SyncErrors.List.Title'),
  syncErrorsDetails: placeholderFeature('syncErrorsDetails', 'SyncErrors.Details.Title'),
};
