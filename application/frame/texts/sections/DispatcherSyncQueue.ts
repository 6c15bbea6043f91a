export const DispatcherSyncQueue = {
  title: 'Synchronization queue',
  Clear: 'Clear all',
  ClearProcessed: 'Clear processed',
  AppName: 'Module',
  DefaultApp: 'Default module',
};
