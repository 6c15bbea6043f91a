export const returnVolumeTexts = {
  ManagementCockpit: {
    Commons: { HwReturnInsightsHelpText: 'Returned HW to Tolvane under Kelt contract, total volume over time' },
    HwReturnInsights: {
      Title: 'Insights via Return Volume',
      Pictures: 'Pictures of {{product}}',
      Chart: 'Chart of {{product}}',
    },
  },
};
