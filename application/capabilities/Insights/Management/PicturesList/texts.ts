export const picturesListTexts = {
  ManagementCockpit: {
    PicturesList: {
      Title: 'Pictures',
      Search: 'Type to search',
      ReceiveDate: 'Receive Date',
      SerialNumber: 'Serial Number',
    },
  },
};
