import { t } from '../../../../base/texts';
import { joinWithoutUselessSeparators } from '../../../../base/utils/stringUtils';
import { CustomModal } from '../../../../components/ModalWindow';

/** Tells in a window what a row of the form means. */
export const explain = (title: string, ...paragraphs: readonly string[]): void =>
  CustomModal({
    title: t(title),
    content: joinWithoutUselessSeparators(
      paragraphs.map((key) => t(key)),
      '\n\n',
    ),
    buttons: [{ text: t('Commons.Close') }],
  });
