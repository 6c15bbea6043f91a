export const jobStatusTexts = {
  SiteAnalytics: {
    JobStatus: {
      Title: 'Job Status',
      JobId: 'Job ID',
      CustomerName: 'Customer Name',
      ENode: 'Node',
      JobStatus: 'Job Status',
      TypeOfCollection: 'Type of collection',
    },
  },
};
