import { Platform, Pressable, type PressableProps, StyleSheet } from 'react-native';

interface BackdropProps extends Pick<PressableProps, 'onPress'> {
  readonly testID: string;
  /** Leaves the screen behind as it is. */
  readonly isClear?: boolean;
}

// A keyboard would stop here first, where there is nothing to read. A browser takes any number for a stop.
const noStop: object = Platform.OS === 'web' ? { tabIndex: null } : { focusable: false };

/** Darkens the screen behind a window. A press on it is a press beside the window. */
export const Backdrop = ({ isClear = false, ...props }: BackdropProps) => (
  <Pressable
    aria-hidden
    importantForAccessibility="no"
    {...noStop}
    {...props}
    style={[StyleSheet.absoluteFill, !isClear && styles.dark]}
  />
);

const styles = StyleSheet.create({
  dark: { backgroundColor: 'rgba(0, 0, 0, 0.6)' },
});
