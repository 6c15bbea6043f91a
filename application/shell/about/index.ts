import { featureOf } from '../../../base/capabilities/model';
import { lazyScreen } from '../../../base/lazyScreen';
import { trackScreenTitle } from '../../../base/statistics';
import { aboutSlice } from './slice';

export const AboutFeature = featureOf(
  aboutSlice,
  lazyScreen(() => import('./AboutView'), {
    SCREEN_PATH: '/About',
    SCREEN_TITLE: trackScreenTitle('About.Title'),
  }),
);
