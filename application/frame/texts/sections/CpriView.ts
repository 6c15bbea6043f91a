export const CpriView = {
  DetailTitle: 'CPRI link details',
  IssueDetail: 'Issue details',
  RecActions: 'Recommended actions',
  AlarmContext: 'Alarm context',
  AlarmContextDetails: 'Alarm context details',
  NewButtonLabel: 'New',
};
