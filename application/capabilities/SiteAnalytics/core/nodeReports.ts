import type { VswrOrReturnLossSelection } from '../../../data/userProfile';
import type { ReportStatuses } from './records';

export type ReportRoute =
  'AlarmStatus' | 'ReportCpriMain' | 'CellPLMNStatus' | 'RSSI' | 'VSWR' | 'RetAnu' | 'SAU' | 'HW';

/** One of the reports that every audit of a node has. */
export interface NodeReport {
  /** The field that says how the report turned out. */
  readonly apiKey: keyof ReportStatuses;
  readonly label: string;
  readonly mainViewRoute: ReportRoute;
}

const label = (name: string) => `SiteAnalytics.ENodeBDetails.Reports.${name}`;

/** The match of the antennas has two measures, and the user chooses one. */
export const matchingLabel = (selection: VswrOrReturnLossSelection) => label(selection === 'VSWR' ? 'VSWR' : 'RL');

/** Every screen lists the reports in this order. */
export const nodeReports = (selection: VswrOrReturnLossSelection): readonly NodeReport[] => [
  { apiKey: 'alarmStatus', label: label('AlarmStatus'), mainViewRoute: 'AlarmStatus' },
  { apiKey: 'cpri', label: label('CPRI'), mainViewRoute: 'ReportCpriMain' },
  { apiKey: 'cellPLMNStatus', label: label('CellPLMNStatus'), mainViewRoute: 'CellPLMNStatus' },
  { apiKey: 'rssi', label: label('RSSI'), mainViewRoute: 'RSSI' },
  { apiKey: 'vswr', label: matchingLabel(selection), mainViewRoute: 'VSWR' },
  { apiKey: 'retanu', label: label('RETANU'), mainViewRoute: 'RetAnu' },
  { apiKey: 'sau', label: label('SAU'), mainViewRoute: 'SAU' },
  { apiKey: 'hw', label: label('HW'), mainViewRoute: 'HW' },
];
