import { lazyScreen } from '../../../../../base/lazyScreen';

export const HwTestFeature = { View: lazyScreen(() => import('./HwTestView')) };
