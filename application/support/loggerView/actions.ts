import { Logger } from '../../../base/log/Logger';
import type { Navigation } from '../../../base/navigation';
import { type DeviceLogRow, getAllLoggs } from '../../data/deviceLog';

export const log = new Logger('LoggerView-Actions');

/** The screen shows at most this many rows; the file has them all. */
export const MAX_LOG_LINES_DISPLAYED = 200;

/** The newest rows of the log, the last one first. */
export const readNewestRows = async (): Promise<readonly DeviceLogRow[]> =>
  (await getAllLoggs()).slice(-MAX_LOG_LINES_DISPLAYED).reverse();

/** Opens the feedback form, which sends the whole log. */
export const goToFeedback = (navigation: Pick<Navigation, 'navigate'>): void =>
  navigation.navigate('FeedbackView', {
    subject: 'General Logs',
    content: 'Upload Logs requested from Logger Screen',
    attachLogs: true,
  });
