export const picturesListTexts = {
  ManagementCockpit: {
    PicturesList: { Title: 'Pictures', ReceiveDate: 'Receive Date', SerialNumber: 'Serial Number' },
  },
};
