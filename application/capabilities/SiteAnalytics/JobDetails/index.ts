import { featureOf } from '../../../../base/capabilities/model';
import { lazyScreen } from '../../../../base/lazyScreen';
import { trackScreenTitle } from '../../../../base/statistics';
import type { OnDemandJob } from '../core/records';
import { jobDetailsSlice } from './slice';
import { jobDetailsTexts } from './texts';

declare module '../../../../base/navigation' {
  interface Routes {
    JobDetails: { readonly item: OnDemandJob };
  }
}

export const JobDetailsFeature = {
  ...featureOf(
    jobDetailsSlice,
    lazyScreen(() => import('./JobDetailsView'), {
      SCREEN_PATH: '/SiteAnalytics/JobDetails',
      SCREEN_TITLE: trackScreenTitle('SiteAnalytics.JobDetails.Title'),
    }),
  ),
  texts: jobDetailsTexts,
};
