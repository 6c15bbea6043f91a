import type { FeatureBundle } from '../../base/capabilities/model';
import { lazyScreen } from '../../base/lazyScreen';
import { NAME, reducer } from './slice';

export type { BarCodeReadRequest } from './actions';

export const BarCodeScannerFeature: FeatureBundle = {
  NAME,
  View: lazyScreen(() => import('./BarCodeScannerView'), { navigationOptions: { header: null, title: '' } }),
  reducer,
};
