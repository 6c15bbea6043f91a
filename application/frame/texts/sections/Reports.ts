export const Reports = {
  Title: 'Reports',
  Report: {
    Title: 'Report',
    NoOfRecords: '{{foundRecords}} out of {{allRecords}} records',
    Columns: {
      requestId: 'Request ID',
      requestLine: 'Request line',
      countryName: 'Country',
      hitCount: 'Hits',
      missCount: 'Misses',
      totalCount: 'Total',
      status: 'Status',
      empty: 'There are no records to display',
      refreshing: 'Refreshing report',
      error: 'Unable to load the report: {{message}}',
    },
  },
  HwReturnInsights: {
    Title: 'HW return insights',
  },
};
