/** The texts that several screens share, and those of the menu. */
export const siteAnalyticsTexts = {
  SiteAnalytics: {
    Title: 'Radio Site Analytics',
    Description: 'View and manage SA data',
    Menu: {
      RequestOnDemandReport: 'OnDemand',
      JobStatus: 'Job Status',
      FindENodeB: 'Find Node',
      CompareJobs: 'Compare Jobs',
    },
    RequestOnDemand: {
      ChooseCustomer: 'Choose customer',
      NoCustomersAssignedMessage: 'No customers assigned for your account. Please contact a system administrator.',
    },
    JobStatus: {
      CustomersBlockedInfo: "We're sorry. Some content is blocked under the Data Protection Rules.",
      OrderNotConfirmed: 'The job for {{node}} was not confirmed. Look in Job Status before you submit it again.',
    },
    ENodeBDetails: {
      SubmitReTest: 'Submit Re-Test',
      Reports: {
        AlarmStatus: 'Alarm Status',
        CPRI: 'CPRI/TN/IDL',
        CellPLMNStatus: 'Cell Status',
        RSSI: 'UL RSSI',
        VSWR: 'VSWR',
        RL: 'Return Loss',
        RETANU: 'RET-ANU',
        SAU: 'SAU',
        HW: 'HW',
        RefreshNodeList: 'Refresh Node List',
        RefreshNodeListOSS: 'New node integration OSS',
      },
    },
    FavoriteList: {
      Title: 'Favorite List',
      DescriptionAdd: 'Do you want to add {{node}} to favorites.',
      DescriptionRemove: 'Do you want to remove {{node}} from favorites.',
      NotChanged: 'Your favorites were not changed.',
      TryLater: 'Please try again later.',
    },
  },
};
