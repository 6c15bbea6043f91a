const List = {
  Title: 'Node: {{eNodeB}} - Job List',
  JobId: 'Job ID',
  CustomerName: 'Customer Name',
  ENode: 'Node',
  JobStatus: 'Job Status',
  Search: 'Search',
  FoundedJobs: '{{filteredNodeJobsLength}} out of {{allNodeJobsLength}} items found',
  Compare: 'Compare',
  Note: 'note: collection may not contain full data set',
};

export const auditListTexts = {
  SiteAnalytics: {
    JobsComparation: { List },
    JobsList: { List: { ...List, TitleWithoutId: 'Node - Job List' } },
    ENodeBDetails: { GoToDetails: 'Go to details' },
  },
};
