import { capabilityOf } from '../../../../base/capabilities/model';
import { placeholderFeature, placeholderScreen } from '../../../frame/placeholder';

const texts = {
  ManagementCockpit: {
    Commons: {
      // The kit's notice shows it wherever a report service fails.
      DataWarehouseAnavailableMessage: 'Data warehouse is currently unavailable. Please try to open it later.',
    },
  },
};

export const InsightsCapability = capabilityOf({
  screens: {
    ManagementReports: placeholderFeature('managementOpenOrder', 'Report menu'),
    ManagementHwReturnsInsightsChart: { View: placeholderScreen('Return-volume chart of one product') },
    ManagementHwReturnsRateInsightsChart: { View: placeholderScreen('Return-rate chart of one product') },
    ManagementHwReturnsRateReturnRateChart: { View: placeholderScreen('Scrap and NFF rate chart of one product') },
    ManagementSummary: { View: placeholderScreen('Summary') },
    ManagementHwReplacementHistory: placeholderFeature('hwReplacementHistory', 'Insights via Site names'),
    ManagementScrapPictures: { View: placeholderScreen('Scrap pictures of one complaint') },
    NetworkManagementHwReplacementHistory: placeholderFeature(
      'networkHwReplacementHistory',
      'Network site-ID replacement history',
    ),
    SiteIdSearch: placeholderFeature('siteIdSearch', 'Site-ID picker'),
    ManagementHwTest: { View: placeholderScreen('Hardware-test grid') },
    HWReturnInsightsReport: placeholderFeature('hwReturnInsights', 'Insights via Return Volume'),
    HWReturnInsightsPicturesList: { View: placeholderScreen('Complaints with pictures of one product') },
    HWReturnRateInsightsReport: placeholderFeature('HwReturnRateInsights', 'Insights via Return Rate'),
    CustomerLocationSearchView: placeholderFeature('customerLocationSearch', 'Customer-location picker'),
  },
  texts: [texts],
});
