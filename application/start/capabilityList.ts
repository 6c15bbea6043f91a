import type { Capability, Locale } from '../../base/capabilities/model';
import { InsightsCapability } from '../capabilities/Insights/Management';
import { RmaCapability } from '../capabilities/Rma';
import { SiteAnalyticsCapability } from '../capabilities/SiteAnalytics';
import { CoreCapability } from './CoreCapability';

/** They are registered in this order. When two define the same slice or route, the first one counts. */
export const capabilityList: readonly Capability[] = [
  CoreCapability,
  InsightsCapability,
  RmaCapability,
  SiteAnalyticsCapability,
];

/** Texts from outside the app's own code, such as a translation. */
export const sharedLocales: readonly Locale[] = [];
