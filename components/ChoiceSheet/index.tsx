import type { ReactNode } from 'react';
import { type ModalProps, StyleSheet, View } from 'react-native';
import { FrontWindow, InTheMiddle } from './FrontWindow';

interface ChoiceSheetProps extends Pick<ModalProps, 'supportedOrientations'> {
  readonly children: ReactNode;
  /** What is chosen, for screen readers. */
  readonly label: string;
  readonly onClose: () => void;
}

/** What slides in over the screen to choose from. The keyboard does not cover it; a press beside it closes it. */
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
