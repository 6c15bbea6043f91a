import { appState } from '../../../device/appState';
import { captureConsole, captureUncaughtErrors } from './captureConsole';
import { addRow, flushLog } from './logStore';
import { setLastSlackLogTimestamp } from './marks';
import { type ConsoleFunction, rowLevelOf } from './rows';
import { uploadSlackLogs } from './uploadSlackLogs';

export { getInstalationInfo, getInstallationInfoLogs, logInstalationInfo } from './installationInfo';
export {
  logsDownloaderApi,
  openLogFile,
  type RolledLogFile,
  removeLogFile,
  removeLogFiles,
  rollLogFile,
} from './logFile';
export { flushLog, getAllLoggs } from './logStore';
export {
  getLastSlackLogTimestamp,
  getLastUploadedLogTimestamp,
  getNewLoggs,
  getNewSlackLogs,
  setLastSlackLogTimestamp,
  setLastUploadedLogTimestamp,
} from './marks';
export type { DeviceLogRow, RowLevel } from './rows';
export { uploadSlackLogs } from './uploadSlackLogs';

let started = false;

/** Copies the console into the device log, which support can read afterwards. Once per run of the app. */
export function initLogger(): void {
  if (started) return;
  started = true;
  const write = (name: ConsoleFunction, message: unknown) => addRow(rowLevelOf(name), message);
  captureConsole(write);
  captureUncaughtErrors(write);
  appState.watch((state) => {
    if (state !== 'active') void flushLog();
  });
}

/** Writes a row that the console does not show. */
export const asyncStorageLog = (level: string, message: string) => addRow(rowLevelOf(level), message);

export const deviceLogs = { uploadSlackLogs, initLogger, asyncStorageLog, setLastSlackLogTimestamp };
