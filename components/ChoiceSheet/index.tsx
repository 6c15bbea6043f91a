import type { ReactNode } from 'react';
import {
  KeyboardAvoidingView,
  Modal,
  type ModalProps,
  Pressable,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';

interface ChoiceSheetProps extends Pick<ModalProps, 'supportedOrientations'> {
  readonly children: ReactNode;
  readonly label?: string;
  readonly onClose: () => void;
  readonly overlayStyle?: StyleProp<ViewStyle>;
}

/** What slides in over the screen to choose from. The keyboard does not cover it; a press beside it closes it. */
export const ChoiceSheet = ({ children, label, onClose, overlayStyle, supportedOrientations }: ChoiceSheetProps) => (
  <Modal
    visible
    transparent
    animationType="slide"
    statusBarTranslucent
    navigationBarTranslucent
    supportedOrientations={supportedOrientations}
    onRequestClose={onClose}
  >
    <KeyboardAvoidingView behavior="padding" style={[styles.place, overlayStyle]}>
      <Pressable
        style={styles.backdrop}
        aria-hidden
        focusable={false}
        testID="ChoiceSheet.Backdrop"
        onPress={onClose}
      />
      <View role="dialog" aria-label={label} accessibilityViewIsModal style={styles.sheet}>
        {children}
      </View>
    </KeyboardAvoidingView>
  </Modal>
);

const styles = StyleSheet.create({
  place: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 20 },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.6)' },
  sheet: { width: '100%', maxWidth: 480, maxHeight: '90%' },
});
