import type { FeatureBundle } from '../../base/capabilities/model';
import { BarCodeScannerView } from './BarCodeScannerView';
import { NAME, reducer } from './slice';

export type { BarCodeReadRequest } from './actions';

export const BarCodeScannerFeature: FeatureBundle = { NAME, View: BarCodeScannerView, reducer };
