import { ModalWindowHost } from './ModalWindowHost';
import { closeModal, NAME, reducer, showModalWindow } from './slice';

export { CustomModal } from './CustomModal';
export { ModalWindowHost } from './ModalWindowHost';
export type { ModalWindowButton, ModalWindowOptions, ModalWindowState } from './slice';
export { getResetPasswordModalStyles } from './styles';

export const modalWindowSlice = {
  NAME,
  ModalWindow: ModalWindowHost,
  reducer,
  actions: { showModalWindow, closeModal },
};
