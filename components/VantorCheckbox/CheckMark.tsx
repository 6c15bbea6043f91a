import { type ColorValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { VantorIcon } from '../Icons';
import { getCheckboxStyles } from '../styles';
import { CommonColors, type ThemeName } from '../theme';

export interface CheckboxStyle {
  readonly checkbox?: StyleProp<ViewStyle>;
  /** Replaces the theme's colour. */
  readonly color?: ColorValue;
}

interface CheckMarkProps {
  readonly theme: ThemeName;
  readonly checked: boolean;
  readonly style?: CheckboxStyle;
}

/** Only draws the box. The element around it takes the press, and tells screen readers about it. */
export function CheckMark({ theme, checked, style }: CheckMarkProps) {
  const sheet = getCheckboxStyles(theme);
  const color = style?.color;
  return (
    <View
      style={[
        sheet.checkbox,
        checked
          ? [styles.checked, sheet.borderChecked, sheet.colorChecked]
          : [sheet.borderUnchecked, sheet.colorUnchecked],
        color !== undefined && { borderColor: color },
        color !== undefined && checked && { backgroundColor: color },
        style?.checkbox,
      ]}
    >
      {checked && <VantorIcon name="check1" size={16} style={styles.mark} />}
    </View>
  );
}

const styles = StyleSheet.create({
  checked: { backgroundColor: CommonColors.buttonPrimary },
  mark: { color: CommonColors.textOnColors },
});
