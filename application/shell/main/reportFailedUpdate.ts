import type { Navigation } from '../../../base/navigation';
import { askUser } from '../../../components/ModalWindow/askUser';
import { CodePushService } from '../../data/modules';

/** Lets the home screen appear first. */
const DELAY = 1000;

/**
 * After an update or a switch of modules that failed, asks once whether to report it. Whoever has left the home screen by
 * then is asked when it opens the next time.
 */
export async function reportFailedUpdatePrompt(navigation: Navigation): Promise<void> {
  if (!(await CodePushService.reportFailedUpdate())) return;
  await new Promise((resolve) => setTimeout(resolve, DELAY));
  if (!navigation.isFocused()) return;
  await CodePushService.resetReportFailedUpdate();
  const params = {
    subject: 'Code Push update error',
    content: 'Failed Code Push update or module switch',
    attachLogs: true,
  };
  askUser({
    title: 'CodePush.Error.ReportFailedUpdateTitle',
    content: 'CodePush.Error.ReportFailedUpdateContent',
    onYes: () => navigation.navigate('FeedbackView', params),
  });
}
