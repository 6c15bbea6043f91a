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
  /** What is checked, for screen readers. */
  readonly contentDescription: string;
  /** The area around the box that takes the press. */
  readonly areaStyle?: StyleProp<ViewStyle>;
}

/** A box alone. It shows what its caller says and changes nothing itself. */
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
