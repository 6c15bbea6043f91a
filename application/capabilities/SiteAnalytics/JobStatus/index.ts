import { featureOf } from '../../../../base/capabilities/model';
import { lazyScreen } from '../../../../base/lazyScreen';
import { trackScreenTitle } from '../../../../base/statistics';
import { jobStatusSlice } from './slice';
import { jobStatusTexts } from './texts';

export const JobStatusFeature = {
  ...featureOf(
    jobStatusSlice,
    lazyScreen(() => import('./JobStatusView'), {
      SCREEN_PATH: '/SiteAnalytics/JobStatus',
      SCREEN_TITLE: trackScreenTitle('SiteAnalytics.JobStatus.Title'),
    }),
  ),
  texts: jobStatusTexts,
};
