export const jobDetailsTexts = {
  SiteAnalytics: {
    JobDetails: {
      Title: 'Job details',
      JobId: 'Job ID',
      CustomerName: 'Customer Name',
      ENode: 'Node',
      JobStatus: 'Job Status',
      SubmitDateTime: 'Submit Date Time',
      CompletedDateTime: 'Completed Date Time',
      ErrorDescription: 'Error Description',
      ErrorDetails: 'Error Details',
      TypeOfCollection: 'Type of collection',
      SeeENodeBDetails: 'Node Details',
    },
  },
};
