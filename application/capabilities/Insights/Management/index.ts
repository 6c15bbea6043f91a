import { capabilityOf } from '../../../../base/capabilities/model';
import { placeholderFeature, placeholderScreen, placeholderSlice } from '../../../frame/placeholder';
import { menuSection } from '../../../shell/menu';
import { CustomerLocationSearchFeature } from './CustomerLocationSearch';
import { managementCockpitTexts } from './core/texts';
import { ReportMenu } from './ReportMenu';
import { HwReturnRateInsightsChart, HwReturnRateInsightsFeature, HwReturnsRateReturnRateChart } from './ReturnRate';
import { HwReturnInsightsChart, HwReturnInsightsFeature } from './ReturnVolume';
import { HwReplacementHistoryFeature } from './SiteHistory';
import { SiteIdSearchFeature } from './SiteIdSearch';

export const InsightsCapability = capabilityOf({
  screens: {
    ManagementReports: ReportMenu,
    ManagementHwReturnsInsightsChart: HwReturnInsightsChart,
    ManagementHwReturnsRateInsightsChart: HwReturnRateInsightsChart,
    ManagementHwReturnsRateReturnRateChart: HwReturnsRateReturnRateChart,
    ManagementSummary: { View: placeholderScreen('Summary') },
    ManagementHwReplacementHistory: HwReplacementHistoryFeature,
    ManagementScrapPictures: { View: placeholderScreen('Scrap pictures of one complaint') },
    NetworkManagementHwReplacementHistory: placeholderFeature(
      'networkHwReplacementHistory',
      'Network site-ID replacement history',
    ),
    SiteIdSearch: SiteIdSearchFeature,
    ManagementHwTest: { View: placeholderScreen('Hardware-test grid') },
    HWReturnInsightsReport: HwReturnInsightsFeature,
    HWReturnInsightsPicturesList: { View: placeholderScreen('Complaints with pictures of one product') },
    HWReturnRateInsightsReport: HwReturnRateInsightsFeature,
    CustomerLocationSearchView: CustomerLocationSearchFeature,
  },
  slices: [placeholderSlice('managementOpenOrder')],
  texts: [managementCockpitTexts],
  menu: menuSection({
    VantorGuid: '3c1d5a0e-7f0b-4f0e-8d43-52b6c7a1e913',
    sectionName: 'Insights',
    title: 'Menu.DataWarehouseReportingSection',
    description: 'Menu.DataWarehouseReportingSectionDescription',
    icon: 'graph-bar1',
    color: '#af78d2',
    routeName: 'ManagementReports',
    entries: [],
  }),
});
