import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { pressedBySpace } from '../TextInputs/keyboard';
import { type ThemeName, withTheme } from '../theme';
import { type CheckboxStyle, CheckMark } from './CheckMark';

export interface VantorCheckboxProps {
  readonly theme: ThemeName;
  readonly checked: boolean;
  readonly onPress?: () => void;
  readonly style?: CheckboxStyle;
  readonly disabled?: boolean;
  /** Tells screen readers what is checked. */
  readonly contentDescription: string;
  /** The area around the box, which can be pressed, too. */
  readonly areaStyle?: StyleProp<ViewStyle>;
}

/** A checkbox without label. It shows `checked`, and the caller changes that. */
export const VantorCheckbox = withTheme(
  ({ theme, checked, onPress, style, disabled = false, contentDescription, areaStyle }: VantorCheckboxProps) => (
    <Pressable
      role="checkbox"
      aria-checked={Boolean(checked)}
      aria-disabled={disabled}
      aria-label={contentDescription}
      disabled={disabled}
      onPress={() => onPress?.()}
      {...pressedBySpace(disabled ? undefined : onPress)}
      style={[styles.area, disabled && styles.disabled, areaStyle]}
    >
      <CheckMark theme={theme} checked={Boolean(checked)} style={style} />
    </Pressable>
  ),
);

const styles = StyleSheet.create({
  area: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  disabled: { opacity: 0.4 },
});
