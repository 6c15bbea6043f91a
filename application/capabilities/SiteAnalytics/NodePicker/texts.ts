export const nodePickerTexts = {
  SiteAnalytics: {
    ENodeSearch: {
      Title: 'Node(s) search',
      TitleOSSVexor: 'OSS / Vexor',
      ItemName: 'Name',
      MaxSelectedWarning: 'Sorry, you cannot select more than {{maxAmount}} nodes',
    },
  },
};
