export const auditResultsTexts = {
  SiteAnalytics: {
    JobsComparation: {
      Statuses: { Title: 'Node Details', Job: 'Job', Name: 'Node', More: 'More' },
      Details: {
        Title: 'Job details',
        Name: 'Node',
        CustomerName: 'Customer Name',
        JobId: 'Job ID',
        JobStatus: 'Job Status',
        SubmitDateTime: 'Submit Date Time',
        CompletedDateTime: 'Completed Date Time',
        ErrorDescription: 'Error Description',
        ErrorDetails: 'Error Details',
        NodeDetails: 'Node Details',
        Notes: 'Type Of Collection',
      },
    },
    JobsList: { Details: { GoToJobSelect: 'Go back to job select' } },
  },
};
