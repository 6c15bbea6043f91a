import type { FeatureBundle } from '../../../base/capabilities/model';
import { lazyScreen } from '../../../base/lazyScreen';
import { trackScreenTitle } from '../../../base/statistics';
import { NAME, reducer } from './slice';

export const AboutFeature: FeatureBundle = {
  NAME,
  View: lazyScreen(() => import('./AboutView'), {
    SCREEN_PATH: '/About',
    SCREEN_TITLE: trackScreenTitle('About.Title'),
  }),
  reducer,
};
