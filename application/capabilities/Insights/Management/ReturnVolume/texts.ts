export const returnVolumeTexts = {
  ManagementCockpit: {
    Commons: { HwReturnInsightsHelpText: 'Returned HW to Tolvane under Kelt contract, total volume over time' },
    HwReturnInsights: {
      Title: 'Insights via Return Volume',
      PQATLevel2Type: 'Product Group:',
      PQATProductName: 'Product Name:',
      ProductNo: 'Product No:',
      TotalReturnCount: 'Total Return',
      ActionTakenScrc: 'No info',
      Nff: 'NFF',
      ScrapCount: 'Scrap',
      Repaired: 'Repaired',
      EventDate: 'Event Date',
      LinearTotalReturn: 'Linear (Total return)',
      Pictures: 'Pictures of {{product}}',
      Chart: 'Chart of {{product}}',
      NoPermissionError: "You don't have permission to access this resource",
      TimedOutError: 'Your request timed out. Please retry later',
    },
  },
};
