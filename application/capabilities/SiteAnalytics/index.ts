import { capabilityOf } from '../../../base/capabilities/model';
import { menuSection } from '../../shell/menu';
import { JobsComparationListFeature, JobsListFeature } from './AuditList';
import { JobsComparationDetails, JobsComparationStatuses, JobsListDetails, JobsStatuses } from './AuditResults';
import { LteCellDetails, NrCellDetails } from './CellDetails';
import { CpriDetailsScreen } from './CpriDetails';
import { registerCustomerResolver } from './core/customers/resolver';
import { favouritesSlice } from './core/favourites/slice';
import { nodeJobsSlice } from './core/nodeJobs/slice';
import { siteAnalyticsTexts } from './core/texts';
import { Diagram } from './Diagram';
import { JobDetailsFeature } from './JobDetails';
import { JobStatusFeature } from './JobStatus';
import { ENodeBDetailsFeature } from './NodeDetails';
import { ENodesSearchFeature } from './NodePicker';
import { FindENodeBFeature, FindENodeBForCompareFeature } from './NodeSearch';
import { RequestOnDemandReportFeature } from './RequestOnDemand';
import { reportScreens } from './reports';
import { reportTexts } from './reports/texts';

registerCustomerResolver();

export const SiteAnalyticsCapability = capabilityOf({
  screens: {
    RequestOnDemandReport: RequestOnDemandReportFeature,
    eNodesSearch: ENodesSearchFeature,
    JobStatus: JobStatusFeature,
    JobDetails: JobDetailsFeature,
    FindENodeBForCompare: FindENodeBForCompareFeature,
    JobsComparationList: JobsComparationListFeature,
    JobsComparationDetails,
    JobsComparationStatuses,
    JobsList: JobsListFeature,
    JobsListDetails,
    JobsStatuses,
    FindENodeB: FindENodeBFeature,
    ENodeBDetails: ENodeBDetailsFeature,
    ...reportScreens,
    CpriDetails: CpriDetailsScreen,
    cellPLMNStatusDetails: NrCellDetails,
    cellPLMNStatusDetailsLTE: LteCellDetails,
    Diagram,
  },
  slices: [favouritesSlice, nodeJobsSlice].map(({ name, reducer }) => ({ NAME: name, reducer })),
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
