import { capabilityOf } from '../../../base/capabilities/model';
import { placeholderFeature, placeholderScreen, placeholderSlice } from '../../frame/placeholder';
import { menuSection } from '../../shell/menu';
import { favouritesSlice } from './core/favourites/slice';
import { siteAnalyticsTexts } from './core/texts';
import { JobDetailsFeature } from './JobDetails';
import { JobStatusFeature } from './JobStatus';
import { ENodesSearchFeature } from './NodePicker';
import { RequestOnDemandReportFeature } from './RequestOnDemand';

export const SiteAnalyticsCapability = capabilityOf({
  screens: {
    RequestOnDemandReport: RequestOnDemandReportFeature,
    eNodesSearch: ENodesSearchFeature,
    JobStatus: JobStatusFeature,
    JobDetails: JobDetailsFeature,
    FindENodeBForCompare: placeholderFeature('jobsComparation', 'Compare Jobs step 1: node choice'),
    JobsComparationList: { View: placeholderScreen('Compare Jobs step 2: audit list') },
    JobsComparationDetails: { View: placeholderScreen("Compare Jobs step 4: both jobs' details") },
    JobsComparationStatuses: { View: placeholderScreen('Compare Jobs step 3: report statuses') },
    JobsList: placeholderFeature('jobsList', 'Audits of one node'),
    JobsListDetails: { View: placeholderScreen("One audit's job details") },
    JobsStatuses: { View: placeholderScreen("One audit's report statuses") },
    FindENodeB: placeholderFeature('findENodeB', 'Find Node'),
    ENodeBDetails: placeholderFeature('eNodeBDetails', 'Node Details'),
    ReportCpriMain: placeholderFeature('reportCpriMain', 'CPRI/TN/IDL report'),
    CpriDetails: placeholderFeature('CpriDetails', 'One CPRI fault'),
    AlarmStatus: placeholderFeature('alarmStatus', 'Alarm status report'),
    RetAnu: placeholderFeature('retAnu', 'RET-ANU report'),
    RSSI: placeholderFeature('rssi', 'UL RSSI report'),
    VSWR: placeholderFeature('vswr', 'VSWR or return-loss report'),
    CellPLMNStatus: placeholderFeature('cellPLMNStatus', 'Cell status report'),
    cellPLMNStatusDetails: { View: placeholderScreen('NR cell details') },
    cellPLMNStatusDetailsLTE: { View: placeholderScreen('LTE cell details') },
    HW: placeholderFeature('hw', 'HW report'),
    SAU: placeholderFeature('sau', 'SAU report'),
    Diagram: placeholderFeature('diagram', 'Connectivity diagram'),
  },
  slices: [
    { NAME: favouritesSlice.name, reducer: favouritesSlice.reducer },
    placeholderSlice('siteAnalyticsVerticalTable'),
  ],
  texts: [siteAnalyticsTexts],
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
