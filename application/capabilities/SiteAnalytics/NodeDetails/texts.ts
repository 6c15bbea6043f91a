export const nodeDetailsTexts = {
  SiteAnalytics: {
    ENodeBDetails: {
      Title: 'Node Details',
      Name: 'Node',
      SwVersion: 'SW Version',
      LastAudit: 'Last Audit',
      LastTest: 'Last Test',
      RequestedBy: 'Requested By',
      Status: 'Status',
      More: 'More',
      Diagram: 'Show Diagram',
      noReportGeneratedYet: 'No report has been generated for this Node yet.',
      JobStatus: {
        Title: 'Job Status',
        JobID: 'Job ID',
        Submitted: 'Submitted',
        Status: 'Status',
        DataReady: 'Data Ready',
        Error: 'Error',
        Details: 'Details',
      },
    },
  },
};
