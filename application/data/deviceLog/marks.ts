import { globalStorage } from '../access/globalStorage';
import { getAllLoggs } from './logStore';
import type { DeviceLogRow } from './rows';

const SLACK_MARK = 'LAST_SLACK_LOG_TIMESTAMP';
const UPLOAD_MARK = 'LAST_LOG_TIMESTAMP';

async function rowsAfter(mark: string): Promise<readonly DeviceLogRow[]> {
  const rows = await getAllLoggs();
  const instant = Date.parse(mark);
  return mark ? rows.filter(({ timeStamp }) => Date.parse(timeStamp) > instant) : rows;
}

export const getLastSlackLogTimestamp = () => globalStorage.getGlobalItem<string>(SLACK_MARK);
export const getLastUploadedLogTimestamp = () => globalStorage.getGlobalItem<string>(UPLOAD_MARK);

/** The next upload to the support chat begins after this time. */
export const setLastSlackLogTimestamp = (date: Date | string) => globalStorage.setGlobalItem(SLACK_MARK, date);

export async function setLastUploadedLogTimestamp(date: Date | string): Promise<void> {
  const last = await getLastUploadedLogTimestamp();
  if (last && new Date(last) >= new Date(date)) throw new Error('Log could not be older than the last one!');
  await globalStorage.setGlobalItem(UPLOAD_MARK, date);
}

export const getNewSlackLogs = async () => rowsAfter(await getLastSlackLogTimestamp());
export const getNewLoggs = async () => rowsAfter(await getLastUploadedLogTimestamp());
