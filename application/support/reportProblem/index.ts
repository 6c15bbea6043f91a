import { featureOf } from '../../../base/capabilities/model';
import { lazyScreen } from '../../../base/lazyScreen';
import { trackScreenTitle } from '../../../base/statistics';
import { reportProblemSlice } from './slice';

export const ReportProblemFeature = featureOf(
  reportProblemSlice,
  lazyScreen(() => import('./ReportProblemView'), {
    SCREEN_PATH: '/ReportProblemScreen',
    SCREEN_TITLE: trackScreenTitle('ReportProblemScreen.Title'),
  }),
);
