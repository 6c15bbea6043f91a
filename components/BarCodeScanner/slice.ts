import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

export interface BarCodeScannerState {
  readonly permissionGranted: boolean;
}

const initialState: BarCodeScannerState = { permissionGranted: false };

export const scannerSlice = createSlice({
  name: 'barCodeScanner',
  initialState,
  reducers: {
    PERMISSIONS_ASKED: (_state, { payload }: PayloadAction<BarCodeScannerState>) => payload,
  },
});
