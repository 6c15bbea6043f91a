export const BarCodeScanner = {
  NoPermissions: 'To use barcode scanning you must grant Camera permission',
};
