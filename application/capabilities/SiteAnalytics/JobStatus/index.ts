import { featureOf } from '../../../../base/capabilities/model';
import { lazyScreen } from '../../../../base/lazyScreen';
import { trackScreenTitle } from '../../../../base/statistics';
import { jobStatusSlice } from './slice';
import { jobStatusTexts } from './texts';

declare module '../../../../base/navigation' {
  interface Routes {
    JobStatus: { readonly showToast?: boolean };
  }
}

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
