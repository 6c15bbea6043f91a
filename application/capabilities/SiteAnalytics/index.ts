import { capabilityOf } from '../../../base/capabilities/model';
import { placeholderFeature, placeholderScreen } from '../../frame/placeholder';
import { menuSection } from '../../shell/menu';
import { LteCellDetails, NrCellDetails } from './CellDetails';
import { CpriDetailsScreen } from './CpriDetails';
import { favouritesSlice } from './core/favourites/slice';
import { siteAnalyticsTexts } from './core/texts';
import { JobDetailsFeature } from './JobDetails';
import { JobStatusFeature } from './JobStatus';
import { ENodeBDetailsFeature } from './NodeDetails';
import { ENodesSearchFeature } from './NodePicker';
import { FindENodeBFeature, FindENodeBForCompareFeature } from './NodeSearch';
import { RequestOnDemandReportFeature } from './RequestOnDemand';
import { reportScreens } from './reports';
import { reportTexts } from './reports/texts';

export const SiteAnalyticsCapability = capabilityOf({
  screens: {
    RequestOnDemandReport: RequestOnDemandReportFeature,
    eNodesSearch: ENodesSearchFeature,
    JobStatus: JobStatusFeature,
    JobDetails: JobDetailsFeature,
    FindENodeBForCompare: FindENodeBForCompareFeature,
    JobsComparationList: { View: placeholderScreen('Compare Jobs step 2: audit list') },
    JobsComparationDetails: { View: placeholderScreen("Compare Jobs step 4: both jobs' details") },
    JobsComparationStatuses: { View: placeholderScreen('Compare Jobs step 3: report statuses') },
    JobsList: placeholderFeature('jobsList', 'Audits of one node'),
    JobsListDetails: { View: placeholderScreen("One audit's job details") },
    JobsStatuses: { View: placeholderScreen("One audit's report statuses") },
    FindENodeB: FindENodeBFeature,
    ENodeBDetails: ENodeBDetailsFeature,
    ...reportScreens,
    CpriDetails: CpriDetailsScreen,
    cellPLMNStatusDetails: NrCellDetails,
    cellPLMNStatusDetailsLTE: LteCellDetails,
    Diagram: placeholderFeature('diagram', 'Connectivity diagram'),
  },
  slices: [{ NAME: favouritesSlice.name, reducer: favouritesSlice.reducer }],
  texts: [siteAnalyticsTexts, reportTexts],
  menu: menuSection({
    VantorGuid: '0f6d0d5e-6d0b-4f0e-9a51-3a1c7c0e8b22',
    sectionName: 'SiteAnalytics',
    title: 'SiteAnalytics.Title',
    description: 'SiteAnalytics.Description',
    icon: 'antenna1',
    color: '#0fc373',
    entries: [
      'RequestOnDemandReport',
      'JobStatus',
      'FindENodeB',
      ['FindENodeBForCompare', 'SiteAnalytics.Menu.CompareJobs'],
    ],
  }),
});
