import { featureOf } from '../../../base/capabilities/model';
import { lazyScreen } from '../../../base/lazyScreen';
import { trackScreenTitle } from '../../../base/statistics';
import { howToGetAccessSlice } from './slice';

export const HowToGetAccessFeature = featureOf(
  howToGetAccessSlice,
  lazyScreen(() => import('./HowToGetAccessView'), {
    SCREEN_PATH: '/HowToGetAccessScreen',
    SCREEN_TITLE: trackScreenTitle('HowToGetAccessScreen.Title'),
  }),
);
