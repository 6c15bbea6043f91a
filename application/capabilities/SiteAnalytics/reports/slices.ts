import { createReportSlice } from './frame/slice';

/** These are there from the start. The look of a report is loaded with its screen. */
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
