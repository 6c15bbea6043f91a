import { t } from '../../../../base/texts';
import { databaseApi } from '../../../data/download';
import type { AvailableApplication } from '../../../data/modules';

/** What the server answered when it was asked to make a module's database. A refusal has the status "Error". */
export interface DatabaseRequestResult {
  readonly applicationId: string;
  readonly nameStatus?: string;
  readonly message?: string;
  /** Why the request failed, when the server gave no answer. */
  readonly exception?: unknown;
  readonly [more: string]: unknown;
}

/** Shows the user what the app is doing. */
export type ReportProgress = (text: string) => void;

export const isRefused = ({ nameStatus }: DatabaseRequestResult): boolean =>
  nameStatus === databaseApi.InitStatus.ERROR;

async function requestDb(signum: string, pinHash: string, applicationId: string): Promise<DatabaseRequestResult> {
  try {
    return await databaseApi.requestDbInit(signum, applicationId, pinHash);
  } catch (exception) {
    return { applicationId, message: String(exception), nameStatus: databaseApi.InitStatus.ERROR, exception };
  }
}

async function requestAllDbs(
  signum: string,
  pinHash: string,
  modules: readonly AvailableApplication[],
  report: ReportProgress,
  goOn: () => boolean = () => true,
): Promise<DatabaseRequestResult[]> {
  const results: DatabaseRequestResult[] = [];
  report(t('FirstAppRun.RequestingDatabases'));
  for (const { id } of modules) {
    if (!goOn()) break;
    results.push(await requestDb(signum, pinHash, id));
  }
  return results;
}

async function fetchAllDbs(
  signum: string,
  modules: readonly AvailableApplication[],
  report: ReportProgress,
): Promise<void> {
  for (const { id, name } of modules) {
    report(t('FirstAppRun.DownloadingDb', { name }));
    await databaseApi.downloadDb(signum, id);
  }
}

/** Everything around one database, and the same for several modules at once. */
export const firstRunDatabaseApi = { ...databaseApi, requestAllDbs, fetchAllDbs };
