import { config } from '../../../base/config';
import { Logger } from '../../../base/log/Logger';
import { files } from '../../../device/files';
import { openFile } from '../../../device/share';
import { getInstallationInfoLogs } from './installationInfo';
import { getAllLoggs } from './logStore';
import type { DeviceLogRow } from './rows';

const logger = new Logger('LogsDownloader');
const TYPE = 'text/plain';

export interface RolledLogFile {
  readonly success: boolean;
  readonly fileMetadata?: { readonly path: string; readonly name: string; readonly type: string };
  readonly errorMessage?: string;
}

// No ":" because not every file system takes it.
const fileName = () =>
  `kelt-connect-logs-${config.VANTOR_CONFIG_SET}-${new Date().toISOString().replaceAll(':', '.')}.txt`;

const lineOf = ({ timeStamp = '', level, message = '' }: DeviceLogRow) =>
  `[${timeStamp}][${level ?? ''}]${message.replace(/\r\n|\n|\r/g, '')}\r\n`;

/** Writes the installation's details and the whole device log into one file, to be attached or shown. */
export async function rollLogFile(): Promise<RolledLogFile> {
  try {
    const rows = [...(await getInstallationInfoLogs()), ...(await getAllLoggs())];
    const name = fileName();
    const path = `${files.folders.temporary}/${name}`;
    await files.write(path, rows.map(lineOf).join(''));
    return { success: true, fileMetadata: { path, name, type: TYPE } };
  } catch (error) {
    const errorMessage = Logger.formatErrorLog(error);
    logger.error(`Unable to create log file, error message: '${errorMessage}'`);
    return { success: false, errorMessage };
  }
}

/** Shows the log to the user, who can keep it or send it on; answers whether that worked. */
export async function openLogFile(): Promise<boolean> {
  const { fileMetadata } = await rollLogFile();
  if (!fileMetadata) return false;
  try {
    await openFile(fileMetadata.path, TYPE);
    return true;
  } catch (error) {
    logger.error(error);
    return false;
  }
}

export const logsDownloaderApi = { rollLogFile, openLogFile };
