import { capabilityOf } from '../../../../base/capabilities/model';
import { menuSection } from '../../../shell/menu';
import { CustomerLocationSearchFeature } from './CustomerLocationSearch';
import { managementCockpitTexts } from './core/texts';
import { HwTestFeature } from './HwTest';
import { NetworkHwReplacementHistoryFeature } from './NetworkHistory';
import { OpenOrder } from './OpenOrder';
import { HWReturnInsightsPicturesList } from './PicturesList';
import { ReportMenu } from './ReportMenu';
import { HwReturnRateInsightsChart, HwReturnRateInsightsFeature, HwReturnsRateReturnRateChart } from './ReturnRate';
import { HwReturnInsightsChart, HwReturnInsightsFeature } from './ReturnVolume';
import { ScrapPictures } from './ScrapPictures';
import { HwReplacementHistoryFeature } from './SiteHistory';
import { SiteIdSearchFeature } from './SiteIdSearch';
import { Summary } from './Summary';

export const InsightsCapability = capabilityOf({
  screens: {
    ManagementReports: ReportMenu,
    ManagementHwReturnsInsightsChart: HwReturnInsightsChart,
    ManagementHwReturnsRateInsightsChart: HwReturnRateInsightsChart,
    ManagementHwReturnsRateReturnRateChart: HwReturnsRateReturnRateChart,
    ManagementSummary: Summary,
    ManagementOpenOrder: OpenOrder,
    ManagementHwReplacementHistory: HwReplacementHistoryFeature,
    ManagementScrapPictures: ScrapPictures,
    NetworkManagementHwReplacementHistory: NetworkHwReplacementHistoryFeature,
    SiteIdSearch: SiteIdSearchFeature,
    ManagementHwTest: HwTestFeature,
    HWReturnInsightsReport: HwReturnInsightsFeature,
    HWReturnInsightsPicturesList,
    HWReturnRateInsightsReport: HwReturnRateInsightsFeature,
    CustomerLocationSearchView: CustomerLocationSearchFeature,
  },
  texts: [managementCockpitTexts],
  menu: menuSection({
    VantorGuid: '3c1d5a0e-7f0b-4f0e-8d43-52b6c7a1e913',
    sectionName: 'Insights',
    title: 'Menu.DataWarehouseReportingSection',
    description: 'Menu.DataWarehouseReportingSectionDescription',
    icon: 'graph-bar1',
    color: '#af78d2',
    routeName: 'ManagementReports',
    entries: ['NetworkManagementHwReplacementHistory'],
  }),
});
