import { type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { KeyboardAvoidingView, Modal, type ModalProps, Platform, StyleSheet, View } from 'react-native';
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
 * By itself iOS would turn every window upright. It ends an app whose window may stand in none of the directions that the
 * app allows at that moment, so only the app decides.
 */
const ANY_WAY: ModalProps['supportedOrientations'] = ['portrait', 'landscape'];

const FIRST_WAIT = 500;
const LONGEST_WAIT = 4000;

/**
 * iOS drops a window that comes while a page of the system is still closing, and nobody hears of it. So the window is
 * asked for again until it has appeared, each time with more patience: otherwise a slow phone would begin it for ever.
 */
function useInsisting() {
  const [attempt, setAttempt] = useState(0);
  const next = useRef<ReturnType<typeof setTimeout>>(undefined);
  useLayoutEffect(() => {
    if (Platform.OS !== 'ios') return;
    next.current = setTimeout(() => setAttempt(attempt + 1), Math.min(FIRST_WAIT * 2 ** attempt, LONGEST_WAIT));
    return () => clearTimeout(next.current);
  }, [attempt]);
  return { attempt, hasAppeared: () => clearTimeout(next.current) };
}

/**
 * A window in front of everything, also of the phone's own bars. On iOS it appears and disappears at once: iOS drops a
 * window that opens while another one is still closing, such as the question after a choice in a menu.
 */
export function FrontWindow({
  children,
  label,
  animation,
  onClose,
  supportedOrientations = ANY_WAY,
}: FrontWindowProps) {
  const { attempt, hasAppeared } = useInsisting();
  return (
    <Modal
      key={attempt}
      visible
      transparent
      animationType={Platform.OS === 'ios' ? 'none' : animation}
      statusBarTranslucent
      navigationBarTranslucent
      supportedOrientations={supportedOrientations}
      onShow={hasAppeared}
      onRequestClose={onClose}
      aria-label={label}
    >
      {/* VoiceOver has no key to go back, but a gesture. Without `collapsable` there would be no view to hear it. */}
      <View collapsable={false} style={styles.area} onAccessibilityEscape={onClose}>
        {children}
      </View>
    </Modal>
  );
}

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
