import { t } from '../../base/texts';
import { CustomModal, FILLED } from '.';

interface Question {
  /** The keys of the texts, and the `values` to fill into them. */
  readonly title: string;
  readonly content: string;
  readonly values?: Readonly<Record<string, unknown>>;
  readonly onYes: () => unknown;
  readonly onNo?: () => void;
  /** With this there is a third button, "Delete". */
  readonly onDelete?: () => void;
  /** The user leaves the question without an answer. */
  readonly onLeave?: () => unknown;
}

/** Asks a question with the buttons "No" and "Yes". "Yes" stands out. */
export const askUser = ({ title, content, values, onYes, onNo, onDelete, onLeave }: Question): void => {
  CustomModal({
    title: t(title, values),
    content: t(content, values),
    buttons: [
      { text: t('Commons.No'), onPress: onNo },
      { text: t('Commons.Yes'), onPress: onYes, ...FILLED },
      ...(onDelete ? [{ text: t('Commons.Delete'), onPress: onDelete }] : []),
    ],
    defaultAction: onLeave,
  });
};
