import { Locale } from '../../../../base/capabilities/model';
import { placeholderCapability } from '../../../frame/placeholder';

const slices = [
  'managementOpenOrder',
  'hwReplacementHistory',
  'hwReturnInsights',
  'HwReturnRateInsights',
  'networkHwReplacementHistory',
  'siteIdSearch',
  'customerLocationSearch',
];

const screens = [
  ['ManagementReports', 'Report menu'],
  ['ManagementHwReturnsInsightsChart', 'Return-volume chart of one product'],
  ['ManagementHwReturnsRateInsightsChart', 'Return-rate chart of one product'],
  ['ManagementHwReturnsRateReturnRateChart', 'Scrap and NFF rate chart of one product'],
  ['ManagementSummary', 'Summary'],
  ['ManagementHwReplacementHistory', 'Insights via Site names'],
  ['ManagementScrapPictures', 'Scrap pictures of one complaint'],
  ['NetworkManagementHwReplacementHistory', 'Network site-ID replacement history'],
  ['SiteIdSearch', 'Site-ID picker'],
  ['ManagementHwTest', 'Hardware-test grid'],
  ['HWReturnInsightsReport', 'Insights via Return Volume'],
  ['HWReturnInsightsPicturesList', 'Complaints with pictures of one product'],
  ['HWReturnRateInsightsReport', 'Insights via Return Rate'],
  ['CustomerLocationSearchView', 'Customer-location picker'],
] as const;

const texts = new Locale('en', {
  ManagementCockpit: {
    Commons: {
      // The kit's notice shows it wherever a report service fails.
      DataWarehouseAnavailableMessage: 'Data warehouse is currently unavailable. Please try to open it later.',
    },
  },
});

export const InsightsCapability = placeholderCapability(slices, screens, [texts]);
