export const returnRateTexts = {
  ManagementCockpit: {
    Commons: {
      HwReturnRateInsightsHelpText:
        'Returned HW to Tolvane under Kelt contract, compared with the installed HW, over time. The return rate is yearly: the share of the installed HW that would come back if every month were like this one.',
    },
    HwReturnRateInsights: {
      Title: 'Insights via Return Rate',
      InstalledBase: 'Installed Base',
      ReturnRate: 'Return Rate',
      TotalReturn: 'Total Return',
      NFFRate: 'NFF Rate',
      ScrapRate: 'Scrap Rate',
      From: 'From',
      To: 'To',
      ScrapAndNFFRate: 'Scrap and NFF rate',
      RRScrapNFF: 'Scrap, NFF',
      ReturnRateOf: 'Return rate of {{product}}',
      ScrapAndNFFRateOf: 'Scrap, NFF rate of {{product}}',
      Charts: {
        TotalReturn: 'Total Return',
        NoInfo: 'No Info',
        ScrapRate: 'Scrap Rate [%]',
        NFFRate: 'NFF Rate [%]',
        ReturnRate: 'Return Rate [%]',
        RateFilter:
          'Note: No Info Rate Filter is set to 0.6 i.e. when No Info Rate is greater than 0.6 NFF and Scrap Rates are not computed.',
      },
    },
  },
};
