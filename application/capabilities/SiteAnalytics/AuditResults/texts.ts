const SubmitReTest = 'Submit Re-Test';
const Statuses = { Title: 'Node Details', Job: 'Job', Name: 'Node', SubmitReTest, More: 'More' };
const Details = {
  Title: 'Job details',
  Name: 'Node',
  CustomerName: 'Customer Name',
  JobId: 'Job ID',
  JobStatus: 'Job Status',
  SubmitDateTime: 'Submit Date Time',
  CompletedDateTime: 'Completed Date Time',
  ErrorDescription: 'Error Description',
  ErrorDetails: 'Error Details',
  SubmitReTest,
  NodeDetails: 'Node Details',
};

export const auditResultsTexts = {
  SiteAnalytics: {
    JobsComparation: { Statuses, Details: { ...Details, Notes: 'Type Of Collection' } },
    JobsList: { Statuses, Details: { ...Details, GoToJobSelect: 'Go back to job select' } },
  },
};
