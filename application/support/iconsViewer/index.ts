import { featureOf } from '../../../base/capabilities/model';
import { lazyScreen } from '../../../base/lazyScreen';
import { iconsViewerSlice } from './slice';

export const VectorIconsViewerFeature = featureOf(
  iconsViewerSlice,
  lazyScreen(() => import('./VectorIconsViewer'), {
    navigationOptions: () => ({ title: 'Vector Icons Viewer' }),
  }),
);
