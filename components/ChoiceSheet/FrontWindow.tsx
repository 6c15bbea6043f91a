import type { ReactNode } from 'react';
import {
  KeyboardAvoidingView,
  Modal,
  type ModalProps,
  Platform,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { useEdges } from '../layout/useEdges';
import { Backdrop } from './Backdrop';

interface FrontWindowProps extends Pick<ModalProps, 'supportedOrientations'> {
  readonly children: ReactNode;
  /** Tells screen readers what the window is for. */
  readonly label?: string;
  readonly animation: 'fade' | 'slide';
  readonly onClose: () => void;
}

/**
 * A window in front of everything, also of the phone's own bars. On iOS it keeps the app turned as it is, where the
 * system would turn it upright. There it also appears and disappears at once: iOS drops a window that opens while
 * another one is still closing, such as the question after a choice in a menu.
 */
export function FrontWindow({ children, label, animation, onClose, supportedOrientations }: FrontWindowProps) {
  const { width, height } = useWindowDimensions();
  return (
    <Modal
      visible
      transparent
      animationType={Platform.OS === 'ios' ? 'none' : animation}
      statusBarTranslucent
      navigationBarTranslucent
      supportedOrientations={supportedOrientations ?? (width > height ? LYING : UPRIGHT)}
      onRequestClose={onClose}
      aria-label={label}
    >
      {children}
    </Modal>
  );
}

const LYING: ModalProps['supportedOrientations'] = ['landscape'];
const UPRIGHT: ModalProps['supportedOrientations'] = ['portrait'];

/** The smallest distance between the content and the edges of the window. */
const MARGIN = 20;
const AFTER_EDGE = 8;

interface InTheMiddleProps {
  readonly children: ReactNode;
  /** Tests find the darkened screen by this name. */
  readonly backdrop: string;
  /** Called when the user presses beside the content. */
  readonly onLeave: () => void;
}

/** Puts its content into the middle of a `FrontWindow`, between keyboard and bars, and darkens the screen behind. */
export function InTheMiddle({ children, backdrop, onLeave }: InTheMiddleProps) {
  const { top, right, bottom, left } = useEdges();
  const [paddingTop, paddingRight, paddingBottom, paddingLeft] = [top, right, bottom, left].map((edge) =>
    Math.max(MARGIN, edge + AFTER_EDGE),
  );
  return (
    <KeyboardAvoidingView behavior="padding" style={styles.area}>
      <Backdrop testID={backdrop} onPress={onLeave} />
      <View pointerEvents="box-none" style={[styles.place, { paddingTop, paddingRight, paddingBottom, paddingLeft }]}>
        {children}
      </View>
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1 },
  place: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
