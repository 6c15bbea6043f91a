import { t } from '../../../../../base/texts';
import { CustomModal, FILLED } from '../../../../../components/ModalWindow';

/** Favourites follow the user to every phone. This question keeps a slip of the thumb from changing them. */
export const askAboutFavourites = (title: string, content: string, onYes: () => void): void =>
  CustomModal({
    title,
    content,
    buttons: [{ text: t('Commons.Close') }, { text: t('Commons.Yes'), onPress: onYes, ...FILLED }],
  });
