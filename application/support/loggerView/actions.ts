import { Logger } from '../../../base/log/Logger';
import type { Navigation } from '../../../base/navigation';
import { type DeviceLogRow, getAllLoggs } from '../../data/deviceLog';

export const log = new Logger('LoggerView-Actions');

/** The most rows that the screen shows; the file holds all of them. */
export const MAX_LOG_LINES_DISPLAYED = 200;

/** What the app logged last, the newest row first. */
export const readNewestRows = async (): Promise<readonly DeviceLogRow[]> =>
  (await getAllLoggs()).slice(-MAX_LOG_LINES_DISPLAYED).reverse();

/** The feedback form sends the whole log along. */
export const goToFeedback = (navigation: Pick<Navigation, 'navigate'>): void =>
  navigation.navigate('FeedbackView', {
    subject: 'General Logs',
    content: 'Upload Logs requested from Logger Screen',
    attachLogs: true,
  });
