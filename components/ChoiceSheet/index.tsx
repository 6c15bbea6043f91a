import type { ReactNode } from 'react';
import { KeyboardAvoidingView, Modal, type ModalProps, StyleSheet, View } from 'react-native';
import { Backdrop } from './Backdrop';
import { windowAnimation } from './windowAnimation';

interface ChoiceSheetProps extends Pick<ModalProps, 'supportedOrientations'> {
  readonly children: ReactNode;
  /** What is chosen, for screen readers. */
  readonly label: string;
  readonly onClose: () => void;
}

/** What slides in over the screen to choose from. The keyboard does not cover it; a press beside it closes it. */
export const ChoiceSheet = ({ children, label, onClose, supportedOrientations }: ChoiceSheetProps) => (
  <Modal
    visible
    transparent
    animationType={windowAnimation('slide')}
    statusBarTranslucent
    navigationBarTranslucent
    supportedOrientations={supportedOrientations}
    onRequestClose={onClose}
    aria-label={label}
  >
    <KeyboardAvoidingView behavior="padding" style={styles.place}>
      <Backdrop testID="ChoiceSheet.Backdrop" onPress={onClose} />
      <View role="dialog" aria-label={label} accessibilityViewIsModal style={styles.sheet}>
        {children}
      </View>
    </KeyboardAvoidingView>
  </Modal>
);

const styles = StyleSheet.create({
  place: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 20 },
  sheet: { width: '100%', maxWidth: 480, maxHeight: '90%' },
});
