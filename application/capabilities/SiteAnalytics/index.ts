import { capabilityOf } from '../../../base/capabilities/model';
import { placeholderFeature, placeholderScreen, placeholderSlice } from '../../frame/placeholder';

export const SiteAnalyticsCapability = capabilityOf({
  screens: {
    RequestOnDemandReport: placeholderFeature('requestOnDemandReport', 'On-demand request form'),
    eNodesSearch: placeholderFeature('eNodesSearch', 'Node picker'),
    JobStatus: placeholderFeature('jobStatus', 'Job status list'),
    JobDetails: placeholderFeature('jobDetails', 'Job details'),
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
  slices: [placeholderSlice('siteAnalytics'), placeholderSlice('siteAnalyticsVerticalTable')],
});
