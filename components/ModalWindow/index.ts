import { ModalWindowHost } from './ModalWindowHost';
import { closeModal, modalSlice, showModalWindow } from './slice';

export { CustomModal } from './CustomModal';
export { ModalWindowHost } from './ModalWindowHost';
export { FILLED, type ModalWindowButton, type ModalWindowOptions, type ModalWindowState } from './slice';
export { getResetPasswordModalStyles } from './styles';

export const modalWindowSlice = {
  NAME: modalSlice.name,
  reducer: modalSlice.reducer,
  ModalWindow: ModalWindowHost,
  actions: { showModalWindow, closeModal },
};
