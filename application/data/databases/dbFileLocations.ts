import { Logger } from '../../../base/log/Logger';
import { files } from '../../../device/files';
import { together } from './databaseGate';
import { databaseName } from './databaseName';
import { journalOf } from './swapFiles';

export const log = new Logger('DatabaseGeneratorSynchronizer');

export const getDatabaseLibraryPath = (): string => files.folders.databases;
export const getTempPath = (): string => files.folders.temporary;

export const getDbDownloadLocation = (user: string, moduleId: string): string =>
  `${getDatabaseLibraryPath()}/${databaseName(user, moduleId)}`;

export const getDbDownloadTmpLocation = (user: string, moduleId: string): string =>
  `${getTempPath()}/${databaseName(user, moduleId)}`;

const existsWith = (suffix: string) => async (user: string, moduleId: string) =>
  together(databaseName(user, moduleId), () => files.exists(getDbDownloadLocation(user, moduleId) + suffix));

export const checkDbExist = existsWith('');
export const checkDbJournalExist = existsWith(journalOf(''));

/** These two do not close the file first, as `removeDatabase` does: whoever has it open loses it. */
export const deleteDb = (path: string): Promise<void> => files.remove(path);
export const deleteDbJournal = (path: string): Promise<void> => files.remove(journalOf(path));
