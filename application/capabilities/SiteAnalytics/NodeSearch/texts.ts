export const nodeSearchTexts = {
  SiteAnalytics: {
    JobsComparation: { ENodes: { Title: 'Find Node' } },
  },
};
