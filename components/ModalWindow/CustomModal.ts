import { getStore } from '../../base/holders/storeHolder';
import { closeModal, type ModalWindowOptions, showModalWindow } from './slice';

/** Shows the app's modal window, and replaces the one that is open. Any code may call it. */
export const CustomModal = (options: ModalWindowOptions): void => {
  getStore()?.dispatch(showModalWindow(options));
};

CustomModal.closeModal = (): void => {
  getStore()?.dispatch(closeModal());
};
