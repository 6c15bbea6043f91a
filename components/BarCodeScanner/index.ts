import { featureOf } from '../../base/capabilities/model';
import { lazyScreen } from '../../base/lazyScreen';
import type { BarCodeReadRequest } from './actions';
import { scannerSlice } from './slice';

declare module '../../base/navigation' {
  interface Routes {
    BarCodeScanner: { readonly barCodeReadRequest: BarCodeReadRequest };
  }
}

export type { BarCodeReadRequest } from './actions';

export const BarCodeScannerFeature = featureOf(
  scannerSlice,
  lazyScreen(() => import('./BarCodeScannerView'), { navigationOptions: { header: null, title: '' } }),
);
