export const DispatcherSyncQueue = {
  title: 'Synchronization queue',
  Clear: 'Clear all',
  ClearProcessed: 'Clear processed',
  Empty: 'There are no changes in the queue.',
  ClearQuestion: 'Do you want to remove everything from this list?',
  ClearUnsent:
    'Changes that have not been sent yet: {{unsent}}. If you remove them, they will never be sent. Orders among them stay with your RMAs, where you can delete them or submit them again.',
  Withdrawn: 'Removed from the queue before the server confirmed it',
  OrderRefused: 'An order was refused',
  AppName: 'Module',
  DefaultApp: 'Default module',
};
