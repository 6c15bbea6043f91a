import { createReportSlice } from './frame/slice';

/** They are there from the start; what a report looks like is loaded with its screen. */
export const reportSlices = {
  alarmStatus: createReportSlice('alarmStatus'),
  cpri: createReportSlice('reportCpriMain'),
  cellStatus: createReportSlice('cellPLMNStatus'),
  rssi: createReportSlice('rssi'),
  vswr: createReportSlice('vswr'),
  retAnu: createReportSlice('retAnu'),
  sau: createReportSlice('sau'),
  hw: createReportSlice('hw'),
};
