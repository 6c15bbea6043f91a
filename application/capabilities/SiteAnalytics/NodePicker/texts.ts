export const nodePickerTexts = {
  SiteAnalytics: {
    ENodeSearch: {
      Title: 'Node(s) search',
      TitleOSSVexor: 'OSS / Vexor',
      MaxSelectedWarning: 'Sorry, you cannot select more than {{maxAmount}} nodes',
    },
  },
};
