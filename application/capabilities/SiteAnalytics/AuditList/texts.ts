export const auditListTexts = {
  SiteAnalytics: {
    JobsComparation: {
      List: {
        Title: 'Node: {{eNodeB}} - Job List',
        JobId: 'Job ID',
        CustomerName: 'Customer Name',
        ENode: 'Node',
        JobStatus: 'Job Status',
        Compare: 'Compare',
        Note: 'note: collection may not contain full data set',
      },
    },
    JobsList: { List: { TitleWithoutId: 'Node - Job List' } },
    ENodeBDetails: { GoToDetails: 'Go to details' },
  },
};
