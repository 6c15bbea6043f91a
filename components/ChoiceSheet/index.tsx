import type { ReactNode } from 'react';
import { type ModalProps, StyleSheet, View } from 'react-native';
import { FrontWindow, InTheMiddle } from './FrontWindow';

interface ChoiceSheetProps extends Pick<ModalProps, 'supportedOrientations'> {
  readonly children: ReactNode;
  /** Tells screen readers what is chosen. */
  readonly label: string;
  readonly onClose: () => void;
}

/** A sheet that slides in with choices. It stays above the keyboard, and a press beside it closes it. */
export const ChoiceSheet = ({ children, label, onClose, supportedOrientations }: ChoiceSheetProps) => (
  <FrontWindow label={label} animation="slide" supportedOrientations={supportedOrientations} onClose={onClose}>
    <InTheMiddle backdrop="ChoiceSheet.Backdrop" onLeave={onClose}>
      <View role="dialog" aria-label={label} accessibilityViewIsModal style={styles.sheet}>
        {children}
      </View>
    </InTheMiddle>
  </FrontWindow>
);

const styles = StyleSheet.create({
  sheet: { width: '100%', maxWidth: 480, maxHeight: '90%' },
});
