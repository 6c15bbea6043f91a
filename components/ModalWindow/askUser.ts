import { t } from '../../base/texts';
import { CustomModal, FILLED } from '.';

interface Question {
  /** Keys of texts, and what these name. */
  readonly title: string;
  readonly content: string;
  readonly values?: Readonly<Record<string, unknown>>;
  readonly onYes: () => unknown;
  readonly onNo?: () => void;
}

/** A question with "No" and, as the one that stands out, "Yes". */
export const askUser = ({ title, content, values, onYes, onNo }: Question): void => {
  CustomModal({
    title: t(title, values),
    content: t(content, values),
    buttons: [
      { text: t('Commons.No'), onPress: onNo },
      { text: t('Commons.Yes'), onPress: onYes, ...FILLED },
    ],
  });
};
