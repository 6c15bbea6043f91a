import { Platform, Pressable, type PressableProps, StyleSheet } from 'react-native';

interface BackdropProps extends Pick<PressableProps, 'onPress'> {
  readonly testID: string;
  /** Does not darken the screen behind. */
  readonly isClear?: boolean;
}

// Keeps the keyboard's focus away, since there is nothing to read here. In a browser any number would attract it.
const noStop: object = Platform.OS === 'web' ? { tabIndex: null } : { focusable: false };

/** Darkens the screen behind a window, and takes the presses beside it. */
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
