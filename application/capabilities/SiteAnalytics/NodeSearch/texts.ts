const TITLE = 'Find Node';
const ENodes = { Title: TITLE, Name: 'Name' };

export const nodeSearchTexts = {
  SiteAnalytics: {
    JobsComparation: { ENodes },
    JobsList: { ENodes },
    FindENodeB: { Title: TITLE, ItemName: 'Name' },
  },
};
