import type { Navigation } from '../../../base/navigation';
import { askUser } from '../../../components/ModalWindow/askUser';
import { CodePushService } from '../../data/modules';

/** Leaves the home screen time to appear. */
const DELAY = 1000;

/** Offers, once, to report that the last update or module change was rolled back. */
export async function reportFailedUpdatePrompt(navigation: Navigation): Promise<void> {
  if (!(await CodePushService.reportFailedUpdate())) return;
  await CodePushService.resetReportFailedUpdate();
  const params = {
    subject: 'Code Push update error',
    content: 'Failed Code Push update or module switch',
    attachLogs: true,
  };
  setTimeout(() => {
    askUser({
      title: 'CodePush.Error.ReportFailedUpdateTitle',
      content: 'CodePush.Error.ReportFailedUpdateContent',
      onYes: () => navigation.navigate('FeedbackView', params),
    });
  }, DELAY);
}
