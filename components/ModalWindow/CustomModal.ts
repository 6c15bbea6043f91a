import { getStore } from '../../base/holders/storeHolder';
import { closeModal, type ModalWindowOptions, showModalWindow } from './slice';

/** Shows the app's one modal window, in place of the one that is shown. May be called from anywhere. */
export const CustomModal = (options: ModalWindowOptions): void => {
  getStore()?.dispatch(showModalWindow(options));
};

CustomModal.closeModal = (): void => {
  getStore()?.dispatch(closeModal());
};
