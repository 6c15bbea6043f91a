import { OnDemandJobStatus, type Told } from './records';

/** The presses and searches of these screens are counted under this category. */
export const SITE_ANALYTICS_EVENT_CATEGORY = 'SiteAnalytics';

/** The kinds of collection that a user can order. These texts are sent with the order. */
export const COLLECTION = {
  CPRI: 'CPRI',
  QUICK_NODE_CHECK: 'Quick Node Check',
  REFRESH_NODE_LIST: 'Refresh node list',
} as const;
export type Collection = (typeof COLLECTION)[keyof typeof COLLECTION];

/** What a new test of a node collects: only a part if the last one did. */
export const collectionLike = (note: unknown): Collection => (note ? COLLECTION.QUICK_NODE_CHECK : COLLECTION.CPRI);

const RETEST_JOB_STATUSES: readonly string[] = [
  OnDemandJobStatus.COMPLETE,
  OnDemandJobStatus.COLLECTION_ISSUE,
  OnDemandJobStatus.JOB_ABORTED,
];

/** A node can be tested again when nothing is running on it. */
export const mayRetest = (jobStatus?: Told): boolean => RETEST_JOB_STATUSES.includes(jobStatus ?? '');
