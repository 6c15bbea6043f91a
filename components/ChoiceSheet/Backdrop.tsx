import { Pressable, type PressableProps, StyleSheet } from 'react-native';

interface BackdropProps extends Pick<PressableProps, 'onPress'> {
  readonly testID: string;
}

// Left to itself, a browser's keyboard would stop here first, where there is nothing to read.
const noStop = { tabIndex: null } as object;

/** Darkens the screen behind a window. A press on it is a press beside the window. */
export const Backdrop = (props: BackdropProps) => (
  <Pressable aria-hidden importantForAccessibility="no" {...noStop} {...props} style={styles.backdrop} />
);

const styles = StyleSheet.create({
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.6)' },
});
