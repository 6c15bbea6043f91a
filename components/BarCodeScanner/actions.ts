import type { UnknownAction } from '@reduxjs/toolkit';
import { Logger } from '../../base/log/Logger';
import { type Navigation, paramsOf } from '../../base/navigation';
import type { AppThunk } from '../../base/store';
import { type ReadCode, scanner } from '../../device/scanner';
import { vibrate } from '../../device/vibration';
import { scannerSlice } from './slice';

const { PERMISSIONS_ASKED } = scannerSlice.actions;

const logger = new Logger('BarCodeScanner');

/** What a screen passes as `barCodeReadRequest` when it opens the scanner. */
export interface BarCodeReadRequest {
  /** The field that the code is for, as the opening screen calls it. */
  readonly inputId: string;
  /** Makes the action that takes the code. `navigation` is that of the scanner. */
  readonly callback: (inputId: string, data: string, navigation: Navigation) => UnknownAction | AppThunk<unknown>;
  /** Set when the callback opens the next screen itself. */
  readonly noBackNavigation?: boolean;
  readonly navigateBackTo?: string;
}

export const requestCameraPermission = (): AppThunk<Promise<void>> => async (dispatch) => {
  try {
    dispatch(PERMISSIONS_ASKED({ permissionGranted: await scanner.requestPermission() }));
  } catch (error) {
    logger.error(`The camera permission could not be asked for: ${Logger.formatErrorLog(error)}`);
    dispatch(PERMISSIONS_ASKED({ permissionGranted: false }));
  }
};

/** Android lets an app go on whose user has allowed the camera in the settings. */
export const lookForPermission = (): AppThunk<Promise<void>> => async (dispatch) => {
  try {
    if (await scanner.hasPermission()) dispatch(PERMISSIONS_ASKED({ permissionGranted: true }));
  } catch (error) {
    logger.warn(error);
  }
};

/** Gives a code to the screen that asked for it. Answers whether that worked. */
export const onBarCodeRead =
  ({ data }: ReadCode, navigation: Navigation): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    vibrate(500);
    try {
      const { barCodeReadRequest: request } = paramsOf<'BarCodeScanner'>(navigation);
      await dispatch(request.callback(request.inputId, data, navigation) as AppThunk<unknown>);
      if (!request.noBackNavigation) navigation.goBack();
      return true;
    } catch (error) {
      logger.error(`A code was read but not taken: ${Logger.formatErrorLog(error)}`);
      return false;
    }
  };
