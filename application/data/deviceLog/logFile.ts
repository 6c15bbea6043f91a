import { config } from '../../../base/config';
import { Logger } from '../../../base/log/Logger';
import { t } from '../../../base/texts';
import { vantorToast } from '../../../base/utils/vantorToast';
import { files } from '../../../device/files';
import { openFile, saveFile } from '../../../device/share';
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

const COPY = 'kelt-connect-logs-';

// Not every file system takes a ":".
const fileName = () => `${COPY}${config.VANTOR_CONFIG_SET}-${new Date().toISOString().replaceAll(':', '.')}.txt`;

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

/** Whoever had the file written calls this when they no longer need it. */
export const removeLogFile = (path: string): Promise<void> => files.remove(path).catch((error) => logger.warn(error));

/** Runs at the start. Until then another app may be reading the file that the last run has shown. */
export async function removeLogFiles(): Promise<void> {
  const paths = await files.list(files.folders.temporary);
  await Promise.all(paths.filter((path) => path.includes(`/${COPY}`)).map(removeLogFile));
}

/** A full phone, for example, must not look as if the user had changed their mind. */
function tellFailure(): false {
  vantorToast.showShortToast(t('LoggerView.FileError'));
  return false;
}

/** Lets the user save the log where they find it again, and shows it to them. Answers whether that worked. */
export async function openLogFile(): Promise<boolean> {
  const { fileMetadata } = await rollLogFile();
  if (!fileMetadata) return tellFailure();
  try {
    const isKept = await saveFile(fileMetadata.path, TYPE);
    if (isKept) await openFile(fileMetadata.path, TYPE);
    return isKept;
  } catch (error) {
    logger.error(error);
    return tellFailure();
  }
}

export const logsDownloaderApi = { rollLogFile, openLogFile };
