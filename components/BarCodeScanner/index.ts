import { featureOf } from '../../base/capabilities/model';
import { lazyScreen } from '../../base/lazyScreen';
import { scannerSlice } from './slice';

export type { BarCodeReadRequest } from './actions';

export const BarCodeScannerFeature = featureOf(
  scannerSlice,
  lazyScreen(() => import('./BarCodeScannerView'), { navigationOptions: { header: null, title: '' } }),
);
