import type { Capability, Locale } from '../../base/capabilities/model';
import { InsightsCapability } from '../capabilities/Insights/Management';
import { RmaCapability } from '../capabilities/Rma';
import { SiteAnalyticsCapability } from '../capabilities/SiteAnalytics';
import { CoreCapability } from './CoreCapability';

/** In the order in which they are registered: the first to name a slice or a route keeps it. */
export const capabilityList: readonly Capability[] = [
  CoreCapability,
  InsightsCapability,
  RmaCapability,
  SiteAnalyticsCapability,
];

/** Texts that come from outside the app's own code, such as a translation. */
export const sharedLocales: readonly Locale[] = [];
