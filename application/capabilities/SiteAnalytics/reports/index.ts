import { featureOf, type ListedScreen } from '../../../../base/capabilities/model';
import { lazyScreen } from '../../../../base/lazyScreen';
import { trackScreenTitle } from '../../../../base/statistics';
import type { ReportRoute } from '../core/nodeReports';
import type { ReportParams } from '../core/reportParams';
import type { ReportSlice } from './frame/slice';
import { reportSlices } from './slices';

declare module '../../../../base/navigation' {
  interface Routes extends Record<ReportRoute, ReportParams> {}
}

type Load = Parameters<typeof lazyScreen>[0];

const report = (route: string, titleKey: string, slice: ReportSlice, load: Load): ListedScreen =>
  featureOf(
    slice,
    lazyScreen(load, {
      SCREEN_PATH: `/SiteAnalytics/ENodeBDetails/${route}`,
      SCREEN_TITLE: trackScreenTitle(`SiteAnalytics.${titleKey}.Title`),
    }),
  );

const { alarmStatus, cpri, cellStatus, rssi, vswr, retAnu, sau, hw } = reportSlices;

/** The eight reports of a node, by the names of their routes. */
export const reportScreens: Readonly<Record<ReportRoute, ListedScreen>> = {
  AlarmStatus: report('AlarmStatus', 'AlarmStatus', alarmStatus, () => import('./kinds/AlarmStatusView')),
  ReportCpriMain: report('ReportCpriMain', 'ReportCpriMain', cpri, () => import('./kinds/CpriView')),
  CellPLMNStatus: report('CellPLMNStatus', 'CellPLMNStatus', cellStatus, () => import('./kinds/CellStatusView')),
  RSSI: report('RSSI', 'RSSI', rssi, () => import('./kinds/RssiView')),
  VSWR: report('VSWR', 'VSWR', vswr, () => import('./kinds/VswrView')),
  RetAnu: report('RetAnu', 'RetAnu', retAnu, () => import('./kinds/RetAnuView')),
  SAU: report('SAU', 'SAU', sau, () => import('./kinds/SauView')),
  HW: report('HW', 'HW', hw, () => import('./kinds/HwView')),
};
