export const CpriView = {
  DetailTitle: 'CPRI Link Details',
  IssueDetail: 'Issue Detail',
  RecActions: 'Recommended Actions',
  AlarmContext: 'Alarm Context',
  AlarmContextDetails: 'Alarm Context Details',
  NewButtonLabel: 'New',
};
