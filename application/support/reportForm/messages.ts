import { type AppThunk, sliceOf } from '../../../base/store';
import { t } from '../../../base/texts';
import { CustomModal, FILLED, type ModalWindowOptions } from '../../../components/ModalWindow';
import { modalSlice } from '../../../components/ModalWindow/slice';

/** The section with a report form's texts. Both sections have the same keys. */
export type ReportTexts = 'FeedbackView' | 'ReportProblemScreen';

export const tell = (title: string, content: string): void => CustomModal({ title: t(title), content });

let failureButtons: ModalWindowOptions['buttons'];

interface Failure {
  readonly title: string;
  readonly content: string;
  /** Whether the phone still has the report. */
  readonly isKept: boolean;
  /** Sends the report again. Missing when its form is closed. */
  readonly retry?: () => unknown;
}

/** Says that a report could not be sent, and offers to try again. */
export function tellFailure({ title, content, isKept, retry }: Failure): void {
  failureButtons = [
    { text: t('Commons.Close') },
    ...(retry ? [{ text: t('Commons.Retry'), onPress: retry, ...FILLED }] : []),
  ];
  const message = [content, ...(isKept ? ['FeedbackView.KeptUnsent'] : [])].map((key) => t(key)).join('\n\n');
  CustomModal({ title: t(title), content: message, buttons: failureButtons });
}

/** Closes that message when the user leaves the form, since there is nothing left to try again. */
export const dropFailure = (): AppThunk => (_dispatch, getState) => {
  const { buttons } = sliceOf(getState(), modalSlice);
  if (buttons && buttons === failureButtons) CustomModal.closeModal();
};
