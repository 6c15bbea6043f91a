export const BarCodeScanner = {
  NoPermissions: 'To use barcode scanning you must grant Camera permission',
  ScanCode: 'Scan a code',
  TypeCode: 'Type the code',
};
