import { useSlice } from '../../base/hooks';
import { ModalWindow } from './ModalWindow';
import { modalSlice } from './slice';

/** The root holds it for the app's whole life. What draws a window is only loaded with the first one. */
export const ModalWindowHost = () => useSlice(modalSlice).isModalVisible && <ModalWindow />;
