import type { FeatureBundle } from '../../../base/capabilities/model';
import { trackScreenTitle } from '../../../base/statistics';
import { lazyScreen } from '../../frame/lazyScreen';
import { NAME, reducer } from './slice';

export const AboutFeature: FeatureBundle = {
  NAME,
  View: lazyScreen(() => import('./AboutView'), {
    SCREEN_PATH: '/About',
    SCREEN_TITLE: trackScreenTitle('About.Title'),
  }),
  reducer,
};
