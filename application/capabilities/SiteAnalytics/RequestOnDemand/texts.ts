export const requestOnDemandTexts = {
  SiteAnalytics: {
    RequestOnDemand: {
      ChooseENode: 'Choose Node(s)',
      Vexor: 'Vexor',
      OSS: 'OSS',
      ChooseOnDemandReport: 'Choose On Demand Report',
      SelectFavoriteNodes: 'Select favorite nodes',
      AddToFavoriteNodes: 'Add to favorite nodes',
      AddNodesToFavorite: 'Do you want to add nodes to favorites ?',
      ChooseOnDemandReportOptions: {
        CPRI: 'CPRI diagnostics',
        QNC: 'Quick Node Check',
        RefreshNodeList: 'Refresh Node List',
        RefreshNodeListOSS: 'New node integration OSS',
      },
    },
  },
};
