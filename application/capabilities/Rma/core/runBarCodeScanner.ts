import type { UnknownAction } from '@reduxjs/toolkit';
import { Keyboard } from 'react-native';
import type { Navigation } from '../../../../base/navigation';
import type { AppThunk } from '../../../../base/store';
import type { BarCodeReadRequest } from '../../../../components/BarCodeScanner';
import { normalizeScannedCode, type ScannedCodeKind } from './normalizeScannedCode';

/** Opens the scanner. It closes before `take` gets the code, so that `take` can open another screen. */
export function runBarCodeScanner(
  inputId: string,
  kind: ScannedCodeKind,
  navigation: Navigation,
  take: (code: string) => UnknownAction | AppThunk<unknown>,
): void {
  Keyboard.dismiss();
  const barCodeReadRequest: BarCodeReadRequest = {
    inputId,
    noBackNavigation: true,
    callback: (_, data, scanner) => {
      scanner.goBack();
      return take(normalizeScannedCode(String(data), kind));
    },
  };
  navigation.navigate('BarCodeScanner', { barCodeReadRequest });
}
