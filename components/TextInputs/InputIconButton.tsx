import type { StyleProp, TextStyle } from 'react-native';
import { VantorIcon } from '../Icons';
import { getInputWithIconStyles } from '../styles';
import { Touchable, withDebounce } from '../Touchables';
import { type ThemeName, withTheme } from '../theme';

interface InputIconButtonProps {
  readonly theme: ThemeName;
  readonly name: string;
  readonly label: string;
  readonly size?: number;
  readonly role?: 'button' | 'none';
  readonly iconStyle?: StyleProp<TextStyle>;
  readonly onPress?: () => void;
  readonly onPressIn?: () => void;
  readonly onPressOut?: () => void;
}

/** An icon in a field. Only `onPress` ignores a second press: an icon that is held needs every event. */
export const InputIconButton = withDebounce(
  withTheme(({ theme, name, label, size = 25, role = 'button', iconStyle, ...presses }: InputIconButtonProps) => (
    <Touchable
      accessibilityRole={role}
      accessibilityLabel={label}
      onPress={presses.onPress}
      onPressIn={presses.onPressIn}
      onPressOut={presses.onPressOut}
      style={getInputWithIconStyles(theme).iconContainer}
    >
      <VantorIcon name={name} size={size} style={iconStyle} />
    </Touchable>
  )),
  1000,
);
