export const onDemandSyncTexts = {
  OnDemandSync: {
    Title: 'On-demand synchronization',
    SyncReadyToRequest: 'Synchronization can be requested',
    LastOnDemandSync: 'Last synchronization',
    NoOnDemandSyncYet: 'No synchronization was requested yet',
    DaysAgo: '{{days}} days ago',
    SynchronizationCompleted: 'Synchronization request completed',
    SynchronizationInProgress: 'Synchronization request in progress',
    ThisCanTakeAWhile: 'This can take a while',
    RequestSync: 'Request synchronization',
    SyncOverdue: 'Synchronization is overdue',
    InitRequire: 'Data overdue, Re-Init required',
    ErrorOccured: 'Error occured, contact administrator',
    Warning: {
      StartText: 'The data was last synchronized',
      ExposedText: '{{days}} days',
      EndText: 'ago.',
    },
  },
};
