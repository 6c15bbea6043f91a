import { featureOf, type ListedScreen } from '../../../../base/capabilities/model';
import { lazyScreen } from '../../../../base/lazyScreen';
import { trackScreenTitle } from '../../../../base/statistics';
import type { AuditJobsParams, AuditResultsParams } from './params';
import { auditResultsSlice } from './slice';
import { auditResultsTexts } from './texts';

declare module '../../../../base/navigation' {
  interface Routes {
    JobsStatuses: AuditResultsParams;
    JobsComparationStatuses: AuditResultsParams;
    JobsListDetails: AuditJobsParams;
    JobsComparationDetails: AuditJobsParams;
  }
}

const results = (SCREEN_PATH?: string) =>
  lazyScreen(() => import('./AuditResultsView'), {
    SCREEN_PATH,
    SCREEN_TITLE: trackScreenTitle('SiteAnalytics.JobsComparation.Statuses.Title'),
  });

const jobs = (SCREEN_PATH?: string) =>
  lazyScreen(() => import('./AuditJobsView'), {
    SCREEN_PATH,
    SCREEN_TITLE: trackScreenTitle('SiteAnalytics.JobsComparation.Details.Title'),
  });

/** The results of two audits, side by side. */
export const JobsComparationStatuses: ListedScreen = {
  ...featureOf(auditResultsSlice, results()),
  texts: auditResultsTexts,
};
export const JobsComparationDetails: ListedScreen = { View: jobs() };

/** The results of one audit. */
export const JobsStatuses: ListedScreen = { View: results('/SiteAnalytics/JobsList/JobsStatusesScreen') };
export const JobsListDetails: ListedScreen = { View: jobs('/SiteAnalytics/JobsList/JobsListDetailsScreen') };
