import type { FeatureBundle } from '../../../base/capabilities/model';
import { lazyScreen } from '../../../base/lazyScreen';
import { firstAppRunReducer, NAME } from './slice';

export { standardErrorAction, updateErrors } from './errorList';

export const FirstAppRunFeature: FeatureBundle = {
  NAME,
  View: lazyScreen(() => import('./FirstAppRunView'), { navigationOptions: { title: '', header: null } }),
  reducer: firstAppRunReducer,
};
