import { t } from '../../../../base/texts';
import { joinWithoutUselessSeparators } from '../../../../base/utils/stringUtils';
import { CustomModal } from '../../../../components/ModalWindow';

/** Opens a window that explains a field of the form. */
export const explain = (title: string, ...paragraphs: readonly string[]): void =>
  CustomModal({
    title: t(title),
    content: joinWithoutUselessSeparators(
      paragraphs.map((key) => t(key)),
      '\n\n',
    ),
    buttons: [{ text: t('Commons.Close') }],
  });
