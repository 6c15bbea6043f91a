import { useSlice } from '../../base/hooks';
import { ModalWindow } from './ModalWindow';
import { modalSlice } from './slice';

/** Part of the root, so that any screen can show a window. Its code is loaded with the first one. */
export const ModalWindowHost = () => useSlice(modalSlice).isModalVisible && <ModalWindow />;
