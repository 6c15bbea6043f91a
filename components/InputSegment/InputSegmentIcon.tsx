import type { StyleProp, TextStyle } from 'react-native';
import { FontAwesomeIcon, type FontAwesomeName } from '../Icons';
import { Touchable, withDebounce } from '../Touchables';
import { type ThemeName, withTheme } from '../theme';
import { getInputSegmentStyles } from './styles';

interface InputSegmentIconProps {
  readonly theme: ThemeName;
  readonly name: FontAwesomeName;
  readonly label: string;
  readonly size?: number;
  readonly iiseStyle?: StyleProp<TextStyle>;
  readonly valid?: boolean;
  readonly onPress?: () => void;
}

/** The icon at the end of a field, behind a line. Presses on the field's side of the line go to the field. */
export const InputSegmentIcon = withDebounce(
  withTheme(({ theme, name, label, size = 25, iiseStyle, valid = true, onPress }: InputSegmentIconProps) => {
    const styles = getInputSegmentStyles(theme);
    return (
      <Touchable
        accessibilityLabel={label}
        hitSlop={0}
        onPress={onPress}
        style={[styles.iconContainer, !valid && styles.inputSectionInvalid]}
      >
        <FontAwesomeIcon name={name} size={size} style={iiseStyle} />
      </Touchable>
    );
  }),
  1000,
);
