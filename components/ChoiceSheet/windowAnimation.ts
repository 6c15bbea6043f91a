import { type ModalProps, Platform } from 'react-native';

/**
 * How a window comes and goes. iOS drops a window that is shown while another one is still moving out, for instance
 * the question that follows a choice in a menu, so there they come and go at once.
 */
export const windowAnimation = (type: NonNullable<ModalProps['animationType']>) =>
  Platform.OS === 'ios' ? 'none' : type;
