import { createAction, createReducer } from '@reduxjs/toolkit';

export const NAME = 'barCodeScanner';

export interface BarCodeScannerState {
  readonly permissionGranted: boolean;
}

export const PERMISSIONS_ASKED = 'barCodeScanner/PERMISSIONS_ASKED';

export const permissionsAsked = createAction(PERMISSIONS_ASKED, (permissionGranted: boolean) => ({
  payload: { permissionGranted },
}));

export const reducer = createReducer<BarCodeScannerState>({ permissionGranted: false }, (on) => {
  on.addCase(permissionsAsked, (state, { payload }) => ({ ...state, permissionGranted: payload.permissionGranted }));
});
