export const nodeDetailsTexts = {
  SiteAnalytics: {
    ENodeBDetails: {
      Title: 'Node Details',
      Name: 'Node',
      SwVersion: 'SW Version',
      LastAudit: 'Last Audit',
      Status: 'Status',
      More: 'More',
      Diagram: 'Show Diagram',
      noReportGeneratedYet: 'No report has been generated for this Node yet.',
    },
  },
};
