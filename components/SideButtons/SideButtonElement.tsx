import type { StyleProp, ViewStyle } from 'react-native';
import { ThemedIcon } from '../Icons';
import { Touchable } from '../Touchables';
import type { ThemeName } from '../theme';

interface SideButtonElementProps {
  readonly id: string;
  readonly icon: string;
  readonly label: string;
  readonly theme: ThemeName;
  readonly onPress: () => void;
  readonly styles: { readonly button: StyleProp<ViewStyle> };
}

/** The whole cell is the button, not just the icon, so that it is easy to hit. */
export const SideButtonElement = ({ id, icon, label, theme, onPress, styles }: SideButtonElementProps) => (
  <Touchable testID={id} accessibilityLabel={label} onPress={() => onPress()} style={styles.button}>
    <ThemedIcon name={icon} size={25} theme={theme} />
  </Touchable>
);
