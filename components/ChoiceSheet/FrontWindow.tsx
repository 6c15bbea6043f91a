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
  /** What it is for, for screen readers. */
  readonly label?: string;
  readonly animation: 'fade' | 'slide';
  readonly onClose: () => void;
}

/**
 * A window in front of everything, under the phone's own bars, too. iOS would turn the whole app upright for it, so it
 * stays as the app is turned. iOS also drops a window that is shown while another one is still moving out, for instance
 * the question that follows a choice in a menu, so there they come and go at once.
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

/** The least distance between what stands in a window and its ends. */
const MARGIN = 20;
const AFTER_EDGE = 8;

interface InTheMiddleProps {
  readonly children: ReactNode;
  /** By this name tests find what lies behind. */
  readonly backdrop: string;
  /** Runs at a press beside the children. */
  readonly onLeave: () => void;
}

/** The middle of a `FrontWindow`, clear of the keyboard and the phone's bars, over a darkened screen. */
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
