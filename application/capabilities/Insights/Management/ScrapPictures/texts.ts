export const scrapPicturesTexts = {
  ManagementCockpit: {
    ScrapPictures: {
      Title: 'Scrap pictures',
      Picture: 'Picture {{number}}',
      Previous: 'Previous picture',
      Next: 'Next picture',
    },
  },
};
