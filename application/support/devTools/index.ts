import { featureOf } from '../../../base/capabilities/model';
import { lazyScreen } from '../../../base/lazyScreen';
import { devToolsSlice } from './slice';

export const DevToolsViewFeature = featureOf(
  devToolsSlice,
  lazyScreen(() => import('./DevToolsView'), { navigationOptions: () => ({ title: 'Dev Tools' }) }),
);
