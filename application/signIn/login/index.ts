import type { FeatureBundle } from '../../../base/capabilities/model';
import { lazyScreen } from '../../frame/lazyScreen';
import { NAME, reducer } from './slice';

export const LoginFeature: FeatureBundle = {
  NAME,
  View: lazyScreen(() => import('./LoginView'), { navigationOptions: { title: '', header: null } }),
  reducer,
};
