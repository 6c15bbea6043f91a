export const DispatcherSyncQueue = {};
