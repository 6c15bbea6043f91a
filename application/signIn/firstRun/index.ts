import { featureOf } from '../../../base/capabilities/model';
import { lazyScreen } from '../../../base/lazyScreen';
import { firstRunSlice } from './slice';

export { standardErrorAction, updateErrors } from './errorList';

export const FirstAppRunFeature = featureOf(
  firstRunSlice,
  lazyScreen(() => import('./FirstAppRunView'), { navigationOptions: { title: '', header: null } }),
);
