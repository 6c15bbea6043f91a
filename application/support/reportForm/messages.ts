import { t } from '../../../base/texts';
import { CustomModal } from '../../../components/ModalWindow';

/** Where the texts of a report form stand. Both forms name theirs alike. */
export type ReportTexts = 'FeedbackView' | 'ReportProblemScreen';

export const tell = (title: string, content: string): void =>
  CustomModal({ title: t(title), content, buttons: [{ text: t('Commons.Close') }] });

/** Says that a report did not get through, and offers to send it again while its form is open. */
export const tellFailure = (title: string, content: string, retry?: () => unknown): void =>
  CustomModal({
    title: t(title),
    content: `${t(content)}\n\n${t('FeedbackView.KeptUnsent')}`,
    buttons: [
      { text: t('Commons.Close') },
      ...(retry ? [{ text: t('Commons.Retry'), onPress: retry, ButtonStyle: {}, TextStyle: {} }] : []),
    ],
  });
