import { type AppThunk, sliceOf } from '../../../base/store';
import { t } from '../../../base/texts';
import { CustomModal, FILLED, type ModalWindowOptions } from '../../../components/ModalWindow';
import { modalSlice } from '../../../components/ModalWindow/slice';

/** Where the texts of a report form stand. Both forms name theirs alike. */
export type ReportTexts = 'FeedbackView' | 'ReportProblemScreen';

export const tell = (title: string, content: string): void => CustomModal({ title: t(title), content });

let failureButtons: ModalWindowOptions['buttons'];

interface Failure {
  readonly title: string;
  readonly content: string;
  /** Whether the phone keeps the report. */
  readonly isKept: boolean;
  /** Sends it again; nothing when its form is closed. */
  readonly retry?: () => unknown;
}

/** Says that a report did not get through, and offers another try. */
export function tellFailure({ title, content, isKept, retry }: Failure): void {
  failureButtons = [
    { text: t('Commons.Close') },
    ...(retry ? [{ text: t('Commons.Retry'), onPress: retry, ...FILLED }] : []),
  ];
  const message = [content, ...(isKept ? ['FeedbackView.KeptUnsent'] : [])].map((key) => t(key)).join('\n\n');
  CustomModal({ title: t(title), content: message, buttons: failureButtons });
}

/** The form was left, such as for a sign-in: there is nothing to try again until somebody comes back to it. */
export const dropFailure = (): AppThunk => (_dispatch, getState) => {
  const { buttons } = sliceOf(getState(), modalSlice);
  if (buttons && buttons === failureButtons) CustomModal.closeModal();
};
